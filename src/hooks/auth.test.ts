import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { StoredUser } from '@/api/account'
import type { ResponseEnvelope } from '@/api/call'
import { forgetAccount, forgetLogin, storeLogin, storedUser, isLogin } from '@/common/login'
import { $api } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { pageKey } from '@/platform/page-lifecycle'
import { emitPageEvent, pageStack } from '@/platform/page-stack'
import { getUserInfoAsync, onUserPageShow, push, run, toLogin } from './auth'

const first = { id: 1, mobile: '13800138001' }
const next = { id: 2, mobile: '13800138002' }

beforeEach(() => {
  vi.useFakeTimers()
  localStore.clear()
})
afterEach(() => vi.useRealTimers())

test('what waits for a login runs once after it, and never after a later one', () => {
  const action = vi.fn()
  push(action)
  run()
  vi.runAllTimers()
  storeLogin({ token: 'T', user: next })
  run()
  vi.runAllTimers()
  expect(action).not.toHaveBeenCalled()

  push(action)
  run()
  run()
  vi.runAllTimers()
  expect(action).toHaveBeenCalledOnce()
})

test('what comes in while a closed login runs its actions waits for the next login', () => {
  const [early, late] = [vi.fn(), vi.fn()]
  push(early)
  run()
  push(late)
  vi.runAllTimers()
  storeLogin({ token: 'T', user: next })
  run()
  vi.runAllTimers()
  expect(early).not.toHaveBeenCalled()
  expect(late).toHaveBeenCalledOnce()
})

test('after a login that is taken back at once, actions wait for the next one instead of running in circles', () => {
  const action = vi.fn(() => isLogin() || push(action))
  push(action)
  storeLogin({ token: 'T', user: next })
  run()
  forgetLogin()
  vi.runAllTimers()
  expect(action).not.toHaveBeenCalled()
  storeLogin({ token: 'T2', user: next })
  run()
  vi.runAllTimers()
  expect(action).toHaveBeenCalledOnce()
})

test('a reply without a user keeps the record that is known', async () => {
  storeLogin({ token: 'A', user: first })
  vi.spyOn($api, 'getUserInfo').mockResolvedValue({ code: 20000, data: null as never })
  await expect(getUserInfoAsync()).rejects.toThrow()
  expect(storedUser()).toEqual(first)
})

test('a page about the user refreshes for its user and closes, once, after the login has ended', () => {
  pageStack.relaunch('/pages/me/me')
  pageStack.push('/pages/user/setting/setting')
  pageStack.push('/pages/user/setting/privacy/index')
  const page = pageStack.top()!
  const refresh = vi.fn()
  mount(() => onUserPageShow(refresh), { global: { provide: { [pageKey as symbol]: page } } })
  storeLogin({ token: 'A', user: first })
  emitPageEvent(page, 'show')
  forgetLogin()
  emitPageEvent(page, 'show')
  emitPageEvent(page, 'show')
  expect(refresh).toHaveBeenCalledOnce()
  expect(pageStack.top()!.route).toBe('pages/user/setting/setting')
})

test('a page about the user, first seen when the login over it closes, closes as well', () => {
  pageStack.relaunch('/pages/me/me')
  pageStack.push('/pages/user/setting/setting')
  const page = pageStack.top()!
  toLogin()
  mount(() => onUserPageShow(), { global: { provide: { [pageKey as symbol]: page } } })
  pageStack.back()
  emitPageEvent(page, 'show')
  expect(pageStack.top()!.route).toBe('pages/me/me')
})

test("a late reply does not put the last user's record in place of the next one's", async () => {
  storeLogin({ token: 'A', user: first })
  let reply = (_: ResponseEnvelope<StoredUser>) => {}
  vi.spyOn($api, 'getUserInfo').mockReturnValue(new Promise((resolve) => (reply = resolve)))
  const fetched = getUserInfoAsync()
  forgetLogin()
  storeLogin({ token: 'B', user: next })
  reply({ code: 20000, data: first })
  expect(await fetched).toEqual({})
  expect(storedUser()).toEqual(next)
})

test('the address for exports stays for its user alone', () => {
  storeLogin({ token: 'A', user: first })
  localStore.set('export_email', 'first@lanxi.example')
  forgetLogin()
  storeLogin({ token: 'B', user: first })
  expect(localStore.get('export_email')).toBe('first@lanxi.example')
  forgetLogin()
  storeLogin({ token: 'C', user: next })
  expect(localStore.get('export_email')).toBe('')
})

test('a deleted account leaves nothing of its searches on the phone', () => {
  storeLogin({ token: 'A', user: first })
  for (const key of ['hisKeyword_1', 'hisKeyword_2', 'currentCompanyDetail']) localStore.set(key, ['珩渡'])
  forgetAccount()
  expect(localStore.keys().sort()).toEqual(['hisKeyword_2', 'last_user', 'login_mark'])
})
