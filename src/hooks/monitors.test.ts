import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, test } from 'vitest'
import { globalData } from '@/common/global-data'
import { prompts } from '@/platform/prompt-ui'
import { changeMonitors } from './monitors'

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
  [undefined, '您已成功添加监控！\n当前已监控3个对象，还可免费监控7个对象。'],
  ['监控对象已存在', '该高管已在您的监控列表中，请勿重复添加'],
])('what follows an addition waits for its dialog (%s)', async (msg, text) => {
  let isDone: boolean | undefined
  void changeMonitors('add', send({ code: 1, msg, monitorSummary }), { inDialog: true, refresh: 'per' }).then(
    (result) => (isDone = result),
  )
  await flushPromises()
  expect([isDone, prompts.modals[0]?.content]).toEqual([undefined, text])
  prompts.modals.shift()!.answer({ confirm: true })
  await flushPromises()
  expect([isDone, globalData.page.refreshMonitorType]).toEqual([true, 'per'])
})
