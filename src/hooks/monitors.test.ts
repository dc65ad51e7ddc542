import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { globalData } from '@/common/global-data'
import { forgetLogin, storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import { run, toLogin } from './auth'
import { changeMonitors, useMonitor } from './monitors'

beforeEach(() => {
  prompts.toast = undefined
  prompts.modals = []
  globalData.page.refreshMonitorType = ''
})

const send = (data: object) => () => Promise.resolve({ data }) as never
const monitorSummary = { totalCount: 3, monitorCouponCount: 7 }

test.each([
  ['renew', { code: -1 }, '续期监控失败，参数错误'],
  ['renew', { code: -10 }, '续期监控失败，请稍后再试'],
  ['cancel', { code: '2', monitorSummary }, '您已成功取消监控！\n当前已监控3个对象。'],
] as const)('%s answered with %o', async (change, reply, toast) => {
  const isDone = await changeMonitors(change, send(reply), { refresh: '' })
  expect([prompts.toast?.title, isDone, globalData.page.refreshMonitorType]).toEqual([
    toast,
    change === 'cancel',
    '',
  ])
})

test.each([
  [undefined, 7, '您已成功添加监控！\n当前已监控3个对象，还可免费监控7个对象。'],
  [undefined, null, '您已成功添加监控！\n当前已监控3个对象。'],
  ['监控对象已存在', 7, '该高管已在您的监控列表中，请勿重复添加'],
])('what follows an addition waits for its dialog (%s, %s)', async (msg, monitorCouponCount, text) => {
  let isDone: boolean | undefined
  const reply = { code: 1, msg, monitorSummary: { totalCount: 3, monitorCouponCount } }
  void changeMonitors('add', send(reply), { inDialog: true, refresh: 'per' }).then(
    (result) => (isDone = result),
  )
  await flushPromises()
  expect([isDone, prompts.modals[0]?.content]).toEqual([undefined, text])
  prompts.modals.shift()!.answer({ confirm: true })
  await flushPromises()
  expect([isDone, globalData.page.refreshMonitorType]).toEqual([true, 'per'])
})

test('whose login had ended when an addition was confirmed is asked again after the next one', async () => {
  const login = () => storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  vi.useFakeTimers()
  pageStack.relaunch('/pages/query/laolai/detail/detail')
  login()
  vi.spyOn($api, 'checkMonitor').mockResolvedValue({ code: 20000, data: { state: 0 } })
  vi.spyOn($api, 'addMonitorNew').mockImplementation(async () => {
    forgetLogin()
    toLogin()
    return undefined
  })
  void useMonitor(() => '珩渡科技公司').toggle()
  await vi.advanceTimersByTimeAsync(0)
  prompts.modals.shift()!.answer({ confirm: true })
  await vi.advanceTimersByTimeAsync(0)
  expect(pageStack.top()!.route).toBe('pages/user/login/login')

  login()
  pageStack.back()
  run()
  await vi.advanceTimersByTimeAsync(1000)
  expect(prompts.modals).toHaveLength(1)
  vi.useRealTimers()
})
