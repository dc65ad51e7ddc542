import { beforeEach, expect, test, vi } from 'vitest'
import type { LoginData } from '@/api/account'
import { forgetLogin, storeLogin } from '@/common/login'
import { ownPages } from '@/hooks/page-owner'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import { beginLogin } from './logging-in'

const loginOf = (id: number): LoginData => ({
  token: `T${id}`,
  user: { id, mobile: `1380013800${id}` },
  userState: '1',
})
const routes = () => pageStack.pages().map(({ route }) => route)

beforeEach(() => {
  localStore.clear()
  pageStack.relaunch('/pages/me/me')
  ownPages(true)
})

test('a login that is answered after somebody else has logged in is dropped', () => {
  const finishFirst = beginLogin()
  const finishSecond = beginLogin()
  finishSecond(loginOf(2))
  finishFirst(loginOf(1))
  expect(localStore.get('token')).toBe('T2')
})

test('a refused request of a guest does not undo the login under way', () => {
  const finish = beginLogin()
  forgetLogin()
  finish(loginOf(1))
  expect(localStore.get('token')).toBe('T1')
})

test('whoever left the login page stays, and the page on show hears of the login', () => {
  const onShow = vi.fn()
  pageStack.top()!.listeners.set('show', new Set([onShow]))
  beginLogin()(loginOf(1))
  expect(onShow).toHaveBeenCalledOnce()
  expect(routes()).toEqual(['pages/me/me'])
})

test("the next user does not land in the last one's pages, not even after a reload", async () => {
  storeLogin(loginOf(1))
  ownPages()
  pageStack.push('/pages/query/company/detail/detail')
  pageStack.push('/pages/user/login/login')
  forgetLogin()

  vi.resetModules()
  const reloaded = await import('@/hooks/page-owner')
  expect(reloaded.hasOwnerLeft()).toBe(true)
  beginLogin()(loginOf(2))
  expect(routes()).toEqual(['pages/index/index'])
})
