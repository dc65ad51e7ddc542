import { mount } from '@vue/test-utils'
import { nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { pageKey } from '@/platform/page-lifecycle'
import { emitPageEvent, pageStack } from '@/platform/page-stack'
import FindCustomers from './index.vue'

test('a look at another tab empties the form, but not right after one of its buttons', async () => {
  pageStack.switchTab('/pages/multiCndSearch/multiCndSearch/index')
  const page = pageStack.top()!
  const view = mount(FindCustomers, { global: { provide: { [pageKey as symbol]: page } } })
  const button = (text: string) => view.findAll('button').find((one) => one.text() === text)!
  await vi.waitFor(() => expect(button('有邮箱')).toBeDefined())

  pageStack.switchTab('/pages/me/me')
  async function lookAway() {
    emitPageEvent(page, 'hide')
    emitPageEvent(page, 'show')
    await nextTick()
    return button('有邮箱').attributes('aria-pressed')
  }
  await button('清除选项').trigger('click')
  await button('有邮箱').trigger('click')
  expect(await lookAway()).toBe('true')
  expect(await lookAway()).toBe('false')
})
