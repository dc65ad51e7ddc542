import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ResponseEnvelope } from '@/api/call'
import type { StoredUser } from '@/api/account'
import { forgetLogin, storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { getUserInfoAsync, getUserinfo, push, run } from './auth'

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

test("a late reply does not put the last user's record in place of the next one's", async () => {
  storeLogin({ token: 'A', user: first })
  let reply = (_: ResponseEnvelope<StoredUser>) => {}
  vi.spyOn($api, 'getUserInfo').mockReturnValue(new Promise((resolve) => (reply = resolve)))
  const fetched = getUserInfoAsync()
  forgetLogin()
  storeLogin({ token: 'B', user: next })
  reply({ code: 20000, data: first })
  expect(await fetched).toEqual({})
  expect(getUserinfo()).toEqual(next)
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
