import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import type { NoticeInfo } from '@/api/service'
import { emitNoticeEvent } from '@/hooks/notice'
import { externalOpener } from '@/platform/external-opener'
import { httpTransport } from '@/platform/http-transport'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import QhNotice from './index.vue'

beforeEach(() => {
  localStore.clear()
  pageStack.relaunch('/pages/index/index')
})

async function show(notice: Partial<NoticeInfo>) {
  const popup = mount(QhNotice)
  emitNoticeEvent({ title: '标题', content: '内容', type: 3, ...notice })
  await nextTick()
  return {
    popup,
    buttons: () => popup.findAll('footer button').map((button) => button.text()),
    tapLast: () => popup.findAll('footer button').at(-1)!.trigger('click'),
    isOpen: () => popup.get<HTMLElement>('.van-popup').element.style.display !== 'none',
  }
}

test.each([
  [1, ['退出', '立即更新'], true],
  [2, ['下次再说', '立即更新'], false],
  [3, ['确 定'], false],
  [4, ['不再提醒', '前往查看'], false],
  [0, ['立即更新'], true],
  [7, ['确 定'], false],
])('a notice of type %i offers %j; after a way back it is open: %s', async (type, texts, staysOpen) => {
  const { buttons, isOpen } = await show({ type })
  expect(buttons()).toEqual(texts)
  pageStack.pressBack()
  await nextTick()
  expect(isOpen()).toBe(staysOpen)
})

test('an update that was put off today is not asked for again', async () => {
  const { popup, isOpen } = await show({ type: 2 })
  await popup.get('footer button').trigger('click')
  expect(isOpen()).toBe(false)
  expect(localStore.get('app_skip_next_version')).toMatch(/^\d{4}-\d\d-\d\d$/)
  expect(popup.emitted('stat')).toEqual([['下次再说']])
})

test('a download shows how far it is, never less, and a failure brings the buttons back', async () => {
  let report = (_percent: number) => {}
  let fail = () => {}
  vi.spyOn(httpTransport, 'download').mockImplementation((_url, onProgress) => {
    report = onProgress!
    return new Promise((_, reject) => (fail = () => reject(new Error('offline'))))
  })
  const { popup, tapLast, buttons } = await show({ type: 1, downUrl: 'https://app.lanxi.example/new.apk' })
  await tapLast()
  for (const [percent, shown] of [
    [10, 10],
    [5, 10],
    [40, 40],
  ]) {
    report(percent!)
    await nextTick()
    expect(popup.get('.progress').text()).toBe(`下载已完成：${shown}%`)
  }
  fail()
  await vi.waitFor(() => expect(buttons()).toContain('立即更新'))
  expect(prompts.toast?.title).toBe('更新失败')
})

test('an update from the download page opens it and stays', async () => {
  const open = vi.spyOn(externalOpener, 'open').mockImplementation(() => {})
  const { tapLast, isOpen } = await show({ type: 2, updateType: 1 })
  await tapLast()
  expect(open).toHaveBeenCalledWith(expect.stringContaining('/pages/share/download/download'))
  expect(isOpen()).toBe(true)
})
