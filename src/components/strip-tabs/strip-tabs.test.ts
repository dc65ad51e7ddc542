import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import StripTabs from './strip-tabs.vue'

test('a closed entry tells of its tap, but is not chosen', async () => {
  const strip = mount(StripTabs, {
    props: {
      tabs: [{ name: '全部', count: 3 }, { name: '历史', count: 0, isClosed: true }, { name: '投资' }],
    },
  })
  const [, closed, open] = strip.findAll('[role=tab]')
  await closed!.trigger('click')
  await open!.trigger('click')
  expect(strip.emitted('tap')).toEqual([[1], [2]])
  expect(strip.emitted('update:modelValue')).toEqual([[2]])
})

test('without a chosen entry the keyboard still gets into the strip', () => {
  const strip = mount(StripTabs, { props: { tabs: [{ name: '甲' }, { name: '乙' }], modelValue: -1 } })
  expect(strip.findAll('[role=tab]').map((tab) => tab.attributes('tabindex'))).toEqual(['0', '-1'])
  expect(strip.find('[aria-selected=true]').exists()).toBe(false)
})
