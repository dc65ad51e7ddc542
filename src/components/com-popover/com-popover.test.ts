import { mount } from '@vue/test-utils'
import { afterEach, expect, test } from 'vitest'
import { pageStack } from '@/platform/page-stack'
import ComPopover from './com-popover.vue'

afterEach(() => (document.body.innerHTML = ''))

const bubble = () => document.querySelector<HTMLElement>('[role=tooltip]')

test('a tag with its sign opens and closes its bubble, one without never does', async () => {
  const tag = mount(ComPopover, { props: { icon: true, name: '曾用名' }, slots: { default: '珩渡机械' } })
  await tag.get('button').trigger('click')
  expect(bubble()?.textContent).toBe('珩渡机械')
  const swipe = () => bubble()!.parentElement!.dispatchEvent(new Event('touchend'))
  for (const close of [() => bubble()!.click(), () => pageStack.pressBack(), swipe]) {
    close()
    await tag.vm.$nextTick()
    expect(bubble()).toBeNull()
    await tag.get('button').trigger('click')
  }
  await tag.get('button').trigger('click')
  expect(bubble()).toBeNull()
  expect(tag.emitted('click')).toEqual([[true], [true], [true], [true], [false]])

  await tag.setProps({ icon: false })
  await tag.trigger('click')
  expect(bubble()).toBeNull()
  expect(tag.emitted('click')).toHaveLength(6)
})
