import { mount } from '@vue/test-utils'
import { nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { pageKey } from '@/platform/page-lifecycle'
import { emitPageEvent, pageStack } from '@/platform/page-stack'
import { phoneMemory } from '@/platform/phone-memory'
import FindCustomers from './index.vue'

function open() {
  pageStack.switchTab('/pages/multiCndSearch/multiCndSearch/index')
  const page = pageStack.top()!
  const view = mount(FindCustomers, { global: { provide: { [pageKey as symbol]: page } } })
  const button = (text: string) => view.findAll('button').find((one) => one.text() === text)!
  return { page, button }
}

test('a look at another tab empties the form, but not right after one of its buttons', async () => {
  const { page, button } = open()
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

test('who comes by a link on an iPhone is asked for consent by the next tab', async () => {
  phoneMemory.set('os', 'ios')
  const { button } = open()
  await button('反馈问题').trigger('click')
  await button('同意').trigger('click')
  expect(pageStack.top()!.route).toBe('pages/feedback/feedback')
})
