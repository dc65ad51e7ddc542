import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { run } from '@/hooks/auth'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import QhButton from './index.vue'

beforeEach(() => {
  vi.useFakeTimers({ now: 1e12 })
  localStore.clear()
})
afterEach(() => vi.useRealTimers())

const logIn = () => storeLogin({ user: { id: 1, mobile: '13800138000' }, token: 'token' })

/** Taps as a guest; then the login page closes, with or without a login. */
async function tapAsGuest(props: object, hasLoggedIn = true) {
  const push = vi.spyOn(pageStack, 'push').mockImplementation(() => {})
  vi.advanceTimersByTime(1000)
  const button = mount(QhButton, { props })
  await button.trigger('click')
  if (hasLoggedIn) logIn()
  run()
  vi.advanceTimersByTime(1000)
  const { refresh = [], success = [] } = button.emitted()
  return { logins: push.mock.calls.length, refresh: refresh.length, success: success.length }
}

test('a guest logs in first, and the tap goes on once if it shall', async () => {
  expect(await tapAsGuest({})).toEqual({ logins: 1, refresh: 1, success: 0 })
  localStore.clear()
  expect(await tapAsGuest({ exec: true })).toEqual({ logins: 1, refresh: 1, success: 1 })
  localStore.clear()
  expect(await tapAsGuest({ exec: true }, false)).toEqual({ logins: 1, refresh: 0, success: 0 })
  expect(await tapAsGuest({ exec: true, disabled: true })).toEqual({ logins: 0, refresh: 0, success: 0 })
})

test("a user's tap goes through, and not to what is below", async () => {
  logIn()
  const below = vi.fn()
  const card = mount({
    components: { QhButton },
    setup: () => ({ below }),
    template: '<div @click="below"><qh-button /></div>',
  })
  await card.getComponent(QhButton).trigger('click')
  expect(card.getComponent(QhButton).emitted('success')).toHaveLength(1)
  expect(below).not.toHaveBeenCalled()
})

test('Enter and Space press it, but keys in a field within do not', async () => {
  logIn()
  const button = mount(QhButton, { slots: { default: '<input />' } })
  await button.trigger('keydown', { key: 'Enter' })
  await button.trigger('keydown', { key: ' ' })
  await button.get('input').trigger('keydown', { key: ' ' })
  expect(button.emitted('success')).toHaveLength(2)
})
