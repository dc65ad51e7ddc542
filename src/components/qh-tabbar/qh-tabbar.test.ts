import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { bindPrivacyEvent, type PrivacyRequest } from '@/hooks/privacy'
import { localStore } from '@/platform/local-store'
import { pageKey } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { phoneMemory } from '@/platform/phone-memory'
import QhTabbar from './index.vue'

test('two of the tabs open only after consent', async () => {
  localStore.clear()
  phoneMemory.set('os', 'ios')
  pageStack.relaunch('/pages/me/me')
  const open = vi.spyOn(pageStack, 'switchTab').mockImplementation(() => {})
  let agree: PrivacyRequest['success']
  bindPrivacyEvent(({ success }) => (agree = success))
  const bar = mount(QhTabbar, { global: { provide: { [pageKey as symbol]: pageStack.top() } } })
  expect(bar.get('[aria-current=page]').text()).toBe('我的')

  for (const item of bar.findAll('nav button')) await item.trigger('click')
  const opened = () => open.mock.calls.map(([url]) => url)
  expect(opened()).toEqual(['/pages/index/index', '/pages/query/boss/index', '/pages/me/me'])
  agree!()
  expect(opened().at(-1)).toBe('/pages/feedback/feedback')
})
