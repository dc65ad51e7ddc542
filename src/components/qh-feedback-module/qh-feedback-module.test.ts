import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { FeedbackForm } from '@/api/feedback'
import { storeLogin } from '@/common/login'
import { $api, RequestError } from '@/common/request'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import QhFeedbackNotes from '../qh-feedback-notes/index.vue'
import ComSelectEnt from './com-select-ent.vue'
import { defaultFormdata, feedBackCommit } from './feedback'
import QhFeedbackModule from './index.vue'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const complete = { entityName: '珩渡', questionDesc: '一二三四五六七八九十', mobile: '13800138000' }
const accepted = { code: 20000, data: undefined }

test.each<[problem: string, fields: Partial<FeedbackForm>]>([
  ['请填写相关主体', { entityName: '', questionDesc: '', mobile: '' }],
  ['请选择相关功能', { feedBackType: '2' }],
  ['问题描述不能少于10个字', { questionDesc: '一二三四五六七八九' }],
  ['请输入正确的手机号', { mobile: '12800138000' }],
  ['提交成功', { feedBackType: '3', entityName: '' }],
])('%s', async (text, fields) => {
  const send = vi.spyOn($api, 'feedBackCommit').mockResolvedValue(accepted)
  const isSent = await feedBackCommit(defaultFormdata({ ...complete, ...fields }))
  expect(prompts.toast?.title).toBe(text)
  expect(isSent).toBe(text === '提交成功')
  expect(send).toHaveBeenCalledTimes(isSent ? 1 : 0)
})

test('a failure is told and is no success', async () => {
  vi.spyOn($api, 'feedBackCommit').mockRejectedValue(new RequestError('500', '内部错误'))
  expect(await feedBackCommit(defaultFormdata(complete))).toBe(false)
  expect(prompts.toast?.title).toBe('提交失败，请重试')
})

test('hints belong to the text that stands in the field', async () => {
  const answers: ((name: string) => void)[] = []
  const ask = vi
    .spyOn($api, 'searchHint')
    .mockImplementation(
      () =>
        new Promise((resolve) =>
          answers.push((name) =>
            resolve({ data: [{ entid: name, ENTNAME: name, ENTNAME_SEARCH: '', entPic: '' }] }),
          ),
        ),
    )
  const picker = mount(ComSelectEnt)
  const input = picker.get('input')
  await input.trigger('focus')
  for (const text of ['珩', '珩渡', '珩渡智能']) {
    await input.setValue(text)
    await vi.advanceTimersByTimeAsync(500)
  }
  expect(ask.mock.calls).toEqual([[{ key: '珩渡' }], [{ key: '珩渡智能' }]])
  answers[1]!('新')
  answers[0]!('旧')
  await flushPromises()
  expect(picker.get('li').text()).toContain('新')

  await picker.get('li button').trigger('click')
  expect(picker.emitted('change')!.at(-1)).toEqual(['新'])
  expect(picker.find('li').exists()).toBe(false)
})

test.each([
  ['2025-01-27T23:59:59', false],
  ['2025-01-28T00:00:00', true],
  ['2025-02-05T23:59:59', true],
  ['2025-02-06T00:00:00', false],
])('at %s the holiday is announced: %s', async (time, isAnnounced) => {
  vi.setSystemTime(new Date(time))
  const notes = mount(QhFeedbackNotes, { props: { value: true } })
  await flushPromises()
  expect(notes.text()).toContain('反馈须知')
  expect(notes.text().includes('假期结束后继续为您服务')).toBe(isAnnounced)
})

test('what was written is there after a reload, but not for the next visit or user', async () => {
  pageStack.relaunch('/pages/user/feedback/feedback')
  const text = (form: VueWrapper) => form.get('textarea').element.value
  const form = mount(QhFeedbackModule)
  await form.get('textarea').setValue('注册资本不对')
  expect(text(mount(QhFeedbackModule))).toBe('注册资本不对')
  storeLogin({ token: 'B', user: { id: 2, mobile: '13800138002' } })
  expect(text(mount(QhFeedbackModule))).toBe('')
  await form.get('textarea').setValue('注册资本还是不对')
  form.unmount()
  expect(text(mount(QhFeedbackModule))).toBe('')
})
