import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { pageKey } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { pageEvent } from './bus'

test('a part of a tab that comes while another tab is open hears events once its own is back', () => {
  pageStack.start({ findEntry: (path) => ({ path, window: {}, isTab: true }) }, '/pages/index/index')
  const home = pageStack.top()
  pageStack.switchTab('/pages/me/me')
  const hear = vi.fn()
  const notice = pageEvent('notice')
  mount(
    { setup: () => (notice.on(hear), () => null) },
    { global: { provide: { [pageKey as symbol]: home } } },
  )
  notice.emit()
  expect(hear).not.toHaveBeenCalled()
  pageStack.switchTab('/pages/index/index')
  notice.emit()
  expect(hear).toHaveBeenCalledOnce()
})
