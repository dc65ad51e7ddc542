import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import * as consent from '@/common/consent'
import { checkPrivacyState, emitPrivacyEvent } from '@/hooks/privacy'
import { localStore } from '@/platform/local-store'
import { pageKey } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import QhPrivacy from './index.vue'

const place = () => mount(QhPrivacy, { global: { provide: { [pageKey as symbol]: pageStack.top() } } })
type Dialog = ReturnType<typeof place>

const tap = async (dialog: Dialog, text: string) => {
  await dialog
    .findAll('footer button')
    .find((button) => button.text() === text)!
    .trigger('click')
}
const isOpen = (dialog: Dialog) => {
  const box = dialog.find<HTMLElement>('.van-popup')
  return box.exists() && box.element.style.display !== 'none'
}

enableAutoUnmount(afterEach)
beforeEach(() => {
  localStore.clear()
  pageStack.relaunch('/pages/index/index')
})

test('only the dialog of the page on top answers', async () => {
  const below = place()
  pageStack.push('/pages/me/me')
  const above = place()
  emitPrivacyEvent({})
  await nextTick()
  expect([isOpen(below), isOpen(above)]).toEqual([false, true])
})

test('a later request takes the place of the one before, and consent comes once', async () => {
  const dialog = place()
  const [first, second] = [vi.fn(), vi.fn()]
  emitPrivacyEvent({ success: first })
  emitPrivacyEvent({ success: second })
  await nextTick()
  for (const text of ['不同意', '去同意', '同意']) await tap(dialog, text)
  expect(second).toHaveBeenCalledOnce()
  expect(first).not.toHaveBeenCalled()
  expect(localStore.get('LOCAL_STORAGE_PRIVACY_STATE')).toContain('timestamp')
  expect(isOpen(dialog)).toBe(false)
})

test.each([
  ['goes on after the consent', [], 1],
  ['is given up when the user has gone on to another page', ['/pages/me/me'], 0],
] as const)('what was tapped before the dialog was there %s', async (_, pages, calls) => {
  vi.spyOn(consent, 'getPrivacyState').mockReturnValue(false)
  const success = vi.fn()
  checkPrivacyState({ success })
  for (const page of pages) pageStack.switchTab(page)
  const dialog = place()
  checkPrivacyState()
  await nextTick()
  await tap(dialog, '同意')
  expect(success).toHaveBeenCalledTimes(calls)
})

test('who declines may stay; nothing is stored', async () => {
  const dialog = place()
  const fail = vi.fn()
  emitPrivacyEvent({ fail })
  await nextTick()
  for (const text of ['不同意', '不同意，仅浏览']) await tap(dialog, text)
  expect(fail).toHaveBeenCalledOnce()
  expect(localStore.get('LOCAL_STORAGE_PRIVACY_STATE')).toBe('')
})
