import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ResponseEnvelope } from '@/api/call'
import { globalData } from '@/common/global-data'
import { isLogin, storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { appRuntime } from '@/platform/app-runtime'
import { localStore } from '@/platform/local-store'
import { pageStack, stackView, type OpenPage } from '@/platform/page-stack'
import { rootApp } from './root-app'

const user = { id: 1024, mobile: '13800138000' }
const reply = <Data>(data: Data, more = {}) => ({ code: 20000, data, ...more }) as ResponseEnvelope<Data>

beforeEach(() => {
  vi.useFakeTimers()
  localStore.clear()
  sessionStorage.clear()
  stackView.isTabBarHidden.value = false
  vi.spyOn(pageStack, 'push').mockReturnValue()
  vi.spyOn($api, 'isMaintaining').mockResolvedValue(reply({}, { isMaintaining: 'no' }))
  vi.spyOn($api, 'getDefaultCfg').mockResolvedValue(reply({ tabBarType: 'news' }))
})
afterEach(() => vi.useRealTimers())

test('a launcher shortcut opens its page once', async () => {
  appRuntime.setLaunchArguments('{"type":"about"}')
  await rootApp.onLaunch()
  rootApp.checkAPPStartArguments()
  vi.runAllTimers()
  expect(pageStack.push).toHaveBeenCalledExactlyOnceWith('/pages/user/aboutLX/aboutLX')
})

test.each([
  ['a guest', undefined, null, true],
  ['a user who is not let in', user, ['7'], true],
  ['a user who is let in, by an id as text', user, ['1024'], false],
])('maintenance stops the start for %s', async (_, who, allowList, isStopped) => {
  if (who) storeLogin({ token: 'T', user: who })
  vi.mocked($api.isMaintaining).mockResolvedValue(reply({}, { isMaintaining: 'yes', allowList }))
  await rootApp.onLaunch()
  expect(stackView.isTabBarHidden.value).toBe(isStopped)
  expect($api.getDefaultCfg).toHaveBeenCalledTimes(isStopped ? 0 : 1)
})

test('a start without the service keeps what the last one stored', async () => {
  localStore.set('tabBarType', 'news')
  vi.mocked($api.isMaintaining).mockRejectedValue(new Error('offline'))
  await rootApp.onLaunch()
  expect(localStore.get('tabBarType')).toBe('news')
  expect(stackView.isTabBarHidden.value).toBe(false)
})

test('a link that opens the app leaves its invitation for the login', () => {
  appRuntime.setLaunchArguments('lanxi://h5/pages/index/index?inviteCode=A8&from=x')
  rootApp.onShow()
  expect(localStore.get('inviteCode')).toBe('A8')
  expect(globalData.extinfo).toMatchObject({ route: '/pages/index/index', query: { from: 'x' } })
})

test('where the login is checked, an expired one ends and a valid one is renewed', async () => {
  storeLogin({ token: 'OLD', user })
  const check = vi.spyOn($api, 'checkToken')
  check.mockResolvedValue(reply({ isExpired: 0, token: 'NEW', user }))
  await rootApp.checkToken('OLD')
  expect(localStore.get('token')).toBe('NEW')
  check.mockResolvedValue(reply({ isExpired: 1 }))
  await rootApp.checkToken('NEW')
  expect(isLogin()).toBe(false)
})

test('an invitation opens the login once, however often the user comes back to it', () => {
  globalData.extinfo = { route: '', path: '', query: { inviteCode: 'A8' } }
  vi.advanceTimersByTime(60_000)
  rootApp.inviteLogin()
  expect(pageStack.push).toHaveBeenCalledOnce()
  vi.spyOn(pageStack, 'top').mockReturnValue({ route: 'pages/user/login/login' } as OpenPage)
  vi.advanceTimersByTime(60_000)
  rootApp.inviteLogin()
  expect(pageStack.push).toHaveBeenCalledOnce()
})
