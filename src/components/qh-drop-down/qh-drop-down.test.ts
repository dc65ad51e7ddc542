import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import QhDropDown from './index.vue'

beforeEach(() => void vi.useFakeTimers({ now: 1e12 }))

const place = (props: object = {}) =>
  mount(QhDropDown, { props, slots: { default: '标题', popup: '<p class="options">选项</p>' } })

const tap = (dropDown: ReturnType<typeof place>) => {
  vi.advanceTimersByTime(1000)
  return dropDown.get('button').trigger('click')
}
const isOpen = (dropDown: ReturnType<typeof place>) => dropDown.find('.options').exists()

test('opening one closes every other and tells its page', async () => {
  const [first, second] = [place(), place({ value: true })]
  await tap(first)
  expect([isOpen(first), isOpen(second)]).toEqual([true, false])
  expect(first.emitted('change')).toEqual([[true]])
  expect(second.emitted('change')).toEqual([[false]])

  await second.setProps({ value: false })
  await second.setProps({ value: true })
  await nextTick()
  expect([isOpen(first), isOpen(second)]).toEqual([false, true])
})

test('a tap beside the panel closes it, a tap in it and a double tap on the title do not', async () => {
  const dropDown = place()
  await tap(dropDown)
  await dropDown.get('button').trigger('click')
  await dropDown.get('.options').trigger('click')
  expect(isOpen(dropDown)).toBe(true)
  await dropDown.get('.van-overlay').trigger('click')
  expect(isOpen(dropDown)).toBe(false)
})

test('while disabled only the page opens and closes it', async () => {
  const dropDown = place({ disabled: true })
  await tap(dropDown)
  expect(isOpen(dropDown)).toBe(false)
  await dropDown.setProps({ value: true })
  await tap(dropDown)
  await dropDown.get('.van-overlay').trigger('click')
  expect(isOpen(dropDown)).toBe(true)
  await dropDown.setProps({ value: false })
  expect(isOpen(dropDown)).toBe(false)
})
