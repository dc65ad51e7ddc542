import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { run } from '@/hooks/auth'
import { clipboardAccess } from '@/platform/clipboard-access'
import { externalOpener } from '@/platform/external-opener'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import { companyDetail } from '../company-detail'
import EntContact from './ent-contact.vue'

const numbers = (count: number) => Array.from({ length: count }, (_, index) => `0571-0612340${index}`)
const contact = (record: object) => mount(EntContact, { props: { resData: companyDetail(record) } })

const login = () => storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
beforeEach(() => {
  localStore.clear()
  login()
})
async function openList(record: object, text: string) {
  const block = contact(record)
  await block
    .findAll('button')
    .find((button) => button.text().startsWith(text))!
    .trigger('click')
  await vi.dynamicImportSettled()
  await flushPromises()
  return block.get('.contact-list')
}

test.each([
  ['nothing', {}, ['暂无电话', '', '邮箱', '官网', '参保'], 0],
  [
    'one of each',
    { tel: '1', telList: ['1'], emailList: ['a@b.cn'], website: '', yrEnpNum: 8 },
    ['1', '', '邮箱', '官网', '参保'],
    4,
  ],
  [
    'several',
    { tel: '1', telList: ['1', '2'], emailList: ['a', 'b', 'c'] },
    ['1', '共 2 个', '邮箱 3', '官网', '参保'],
    3,
  ],
  [
    'nulls and numbers',
    { tel: 110, telList: [110], emailList: null, website: null, yrEnpNum: 0 },
    ['110', '', '邮箱', '官网', '参保'],
    1,
  ],
])('a company with %s', (_, record, texts, usable) => {
  const buttons = contact(record).findAll('button')
  expect(buttons.map((button) => button.text())).toEqual(texts)
  expect(buttons.filter((button) => button.attributes('disabled') === undefined)).toHaveLength(usable)
})

test('numbers are dialled, sites are copied', async () => {
  const dial = vi.spyOn(externalOpener, 'dial').mockReturnValue()
  const copy = vi.spyOn(clipboardAccess, 'copy').mockResolvedValue()
  const phones = await openList({ telList: numbers(2) }, '共')
  await phones.findAll('li button')[1]!.trigger('click')
  expect(dial).toHaveBeenCalledWith('0571-06123401')
  const sites = await openList({ website: 'a.cn;b.cn' }, '官网')
  await sites.findAll('li button')[1]!.trigger('click')
  expect(copy).toHaveBeenCalledWith('b.cn')
})

test.each([
  ['ios', 5, undefined],
  ['ios', 6, '上滑查看联系电话，S'],
  ['android', 6, undefined],
])('on %s a list of %i hints at the rest: %s', async (device, count, hint) => {
  localStore.set('app_device', device)
  localStore.set('showContactMoreText', '上滑查看S，S')
  const list = await openList({ telList: numbers(count) }, '共')
  expect(list.findAll('footer p').map((text) => text.text())).toEqual(hint ? [hint] : [])
})

test('a guest logs in first, and nothing is dialled before the next tap', async () => {
  vi.useFakeTimers()
  localStore.clear()
  pageStack.relaunch('/pages/index/index')
  const dial = vi.spyOn(externalOpener, 'dial').mockReturnValue()
  await contact({ tel: '1', telList: ['1'] })
    .get('button')
    .trigger('click')
  expect(pageStack.top()?.route).toBe('pages/user/login/login')
  login()
  run()
  vi.runOnlyPendingTimers()
  vi.useRealTimers()
  expect(dial).not.toHaveBeenCalled()
})
