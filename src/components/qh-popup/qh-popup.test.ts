import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { defineComponent, h, nextTick } from 'vue'
import QhPopup from './index.vue'

test('each opening shows fresh content', async () => {
  const setup = vi.fn(() => () => h('p', '内容'))
  const content = defineComponent({ setup })
  const popup = mount(QhPopup, {
    props: { type: 'bottom' },
    slots: { default: () => h(content) },
    global: { stubs: { transition: false } },
  })
  expect(setup).not.toHaveBeenCalled()
  for (const times of [1, 2]) {
    await popup.setProps({ value: true })
    await nextTick()
    expect(setup).toHaveBeenCalledTimes(times)
    await popup.get('.van-overlay').trigger('click')
    expect(popup.emitted('visible-change')).toHaveLength(times)
    await popup.setProps({ value: false })
    await vi.waitFor(() => expect(popup.find('p').exists()).toBe(false))
  }
})
