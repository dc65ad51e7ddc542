import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import PickMenu from './pick-menu.vue'

test('the title names what is picked; a second pick of it is no change', async () => {
  vi.useFakeTimers({ now: 1e12 })
  const menu = mount(PickMenu, {
    props: {
      title: '风险类型',
      options: [
        { label: '全部类型', value: '' },
        { label: '裁判文书', value: 'cpws', count: 18 },
      ],
    },
  })
  const title = menu.get('button')
  expect(title.text()).toBe('风险类型')
  const pick = async () => {
    await title.trigger('click')
    await menu.findAll('li button')[1]!.trigger('click')
  }
  await pick()
  vi.advanceTimersByTime(1000)
  await pick()
  expect(title.text()).toBe('裁判文书')
  expect(menu.emitted('pick')).toHaveLength(2)
  expect(menu.emitted('update:modelValue')).toEqual([['cpws']])
})
