/*
 * Runs `useMarks` in a mounted component and plays the user's part: taps, answers to dialogs, and
 * a login halfway. The replies of `$api` are mocked, with a company that is a favourite but not
 * monitored as the starting point. A toggle that asks first stays pending until `answer` is
 * called, so the tests start it with `void` and don't await it.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { globalData } from '@/common/global-data'
import { storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { run } from '@/hooks/auth'
import { localStore } from '@/platform/local-store'
import { emitPageEvent, pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import { useMarks } from './marks'

const name = '杭州珩渡智能装备股份有限公司'
const reply = (data: unknown) => ({ code: 20000, data }) as never
const login = () => storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })

const chooseGroup = vi.fn()
let clock = 1e12

/**
 * `useMarks` watches the name and listens for the page's show event, so it is called within a
 * component's setup.
 */
function marks() {
  let used!: ReturnType<typeof useMarks>
  mount({
    setup() {
      used = useMarks(() => name, chooseGroup)
    },
    template: '<div />',
  })
  return used
}

/** Taps a button of the open dialog. */
async function answer(confirm: boolean) {
  // The dialog opens only after pending promises are through, and its answer sets off more of
  // them; hence a flush on either side. `shift` takes the dialog away, so a later one is first in
  // the list.
  await flushPromises()
  prompts.modals.shift()!.answer({ confirm })
  await flushPromises()
}

beforeEach(() => {
  localStore.clear()
  login()
  pageStack.relaunch('/pages/index/index')
  prompts.toast = undefined
  prompts.modals = []
  globalData.page.refreshMonitorType = ''
  chooseGroup.mockReset()
  vi.spyOn($api, 'concern').mockResolvedValue(reply({ id: 'F1', group_id: 'G1' }))
  vi.spyOn($api, 'checkMonitor').mockResolvedValue(reply({ state: 0 }))
})

// The code may be a number or a text. Only success leaves a note for the list of monitors to
// refresh.
test.each([
  [1, '您已成功添加监控！\n当前已监控3个对象。', 'ent'],
  ['2', '您已成功添加监控！\n当前已监控3个对象。', 'ent'],
  [-1, '添加失败，请稍后再试', ''],
])('monitoring answered with %s', async (code, toast, refresh) => {
  vi.spyOn($api, 'addMonitorNew').mockResolvedValue(reply({ code, monitorSummary: { totalCount: 3 } }))
  void marks().toggleMonitor()
  await answer(true)
  expect([prompts.toast?.title, prompts.loading, globalData.page.refreshMonitorType]).toEqual([
    toast,
    undefined,
    refresh,
  ])
})

test('a full list of monitors is told in a dialog', async () => {
  vi.spyOn($api, 'addMonitorNew').mockResolvedValue(reply({ code: '-10' }))
  void marks().toggleMonitor()
  await answer(true)
  expect(prompts.modals[0]).toMatchObject({ content: '监控企业达到上限', showCancel: false })
})

test('a favourite goes only after the user agreed', async () => {
  const cancel = vi.spyOn($api, 'cancelCollect').mockResolvedValue(reply(null))
  const { collect, toggleCollect } = marks()
  // The favourite has to be loaded before the tap, which would otherwise add one.
  await flushPromises()
  void toggleCollect()
  await answer(false)
  expect([cancel.mock.calls.length, Boolean(collect.value)]).toEqual([0, true])
  void toggleCollect()
  await answer(true)
  expect(cancel).toHaveBeenCalledWith({ id: 'F1', groupId: 'G1', name })
  expect(collect.value).toBeUndefined()
})

test.each([
  ['a new one', undefined, 1],
  ['one of old', { id: 'F1', group_id: 'G1' }, 0],
])('after a login the marks are asked for, then %s is added', async (_, known, chosen) => {
  vi.useFakeTimers({ now: (clock += 1e6) })
  localStore.clear()
  vi.mocked($api.concern).mockResolvedValue(reply(known))
  const { collect, toggleCollect } = marks()
  void toggleCollect()
  expect(pageStack.top()?.route).toBe('pages/user/login/login')
  login()
  pageStack.back()
  run()
  // Showing the page loads the marks of the new login. The tap that goes on waits for that load,
  // and so finds `F1` and asks for no group.
  emitPageEvent(pageStack.top(), 'show')
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  expect(chooseGroup).toHaveBeenCalledTimes(chosen)
  expect(collect.value).toEqual(known)
})
