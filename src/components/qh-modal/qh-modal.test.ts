import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { pageStack } from '@/platform/page-stack'
import QhModal from './index.vue'

async function open(props: object = {}) {
  const modal = mount(QhModal, { props: { value: true, content: '是否删除', ...props } })
  await nextTick()
  return modal
}

const buttons = (modal: Awaited<ReturnType<typeof open>>) => modal.findAll('footer button')

test('the buttons answer and close the dialog', async () => {
  for (const [index, event] of ['cancel', 'confirm'].entries()) {
    const modal = await open()
    await buttons(modal)[index]!.trigger('click')
    expect(Object.entries(modal.emitted()).filter(([name]) => name !== 'click')).toEqual([
      [event, [[]]],
      ['change', [[false]]],
    ])
  }
})

test('a dialog that its page closes only answers', async () => {
  const modal = await open({ notAutoClose: true, hideCancel: true, content: ['一', '二', '三'] })
  expect(modal.findAll('p').map((line) => line.text())).toEqual(['一', '二', '三'])
  expect(buttons(modal)).toHaveLength(1)
  await buttons(modal)[0]!.trigger('click')
  await modal.setProps({ value: false })
  expect(modal.emitted('confirm')).toHaveLength(1)
  expect(modal.emitted('change')).toBeUndefined()
})

test('the keyboard stays in the dialog', async () => {
  const modal = mount(QhModal, { props: { value: true }, attachTo: document.body })
  await vi.waitFor(() => expect(document.activeElement?.getAttribute('role')).toBe('dialog'))
  const dialog = modal.get('[role=dialog]')
  expect(document.getElementById(dialog.attributes('aria-labelledby')!)?.textContent).toBe('提示')
  const [first, last] = buttons(modal).map(({ element }) => element as HTMLElement)
  last!.focus()
  await dialog.trigger('keydown', { key: 'Tab' })
  expect(document.activeElement).toBe(first)
  await dialog.trigger('keydown', { key: 'Tab', shiftKey: true })
  expect(document.activeElement).toBe(last)
  modal.unmount()
})

test.each([
  ['closes a dialog that a tap beside closes', {}, false],
  ['declines where only the buttons close it', { maskClick: false }, true],
  ['closes a dialog that only tells something', { maskClick: false, hideCancel: true }, false],
])('the way back %s', async (_, props, declines) => {
  const escape = (modal: Awaited<ReturnType<typeof open>>) =>
    modal.get('[role=dialog]').trigger('keydown', { key: 'Escape' })
  for (const goBack of [escape, () => pageStack.pressBack()]) {
    const modal = await open(props)
    await goBack(modal)
    await nextTick()
    expect(modal.emitted('change')).toEqual([[false]])
    expect(Boolean(modal.emitted('cancel'))).toBe(declines)
    expect(modal.emitted('confirm')).toBeUndefined()
  }
})

test('a tap beside it closes it without an answer', async () => {
  const modal = await open()
  await modal.get('.van-overlay').trigger('click')
  expect(modal.emitted('change')).toEqual([[false]])
  expect(modal.emitted('confirm') ?? modal.emitted('cancel')).toBeUndefined()
})

test('a dialog moves into the part of the screen that the keyboard leaves free', async () => {
  const view = Object.assign(new EventTarget(), { height: window.innerHeight, scale: 1 })
  vi.stubGlobal('visualViewport', view)
  const box = (await open()).get<HTMLElement>('[role=dialog]')
  for (const [keyboard, margin] of [
    [300, '-150px'],
    [0, ''],
  ] as const) {
    view.height = window.innerHeight - keyboard
    view.dispatchEvent(new Event('resize'))
    await nextTick()
    expect(box.element.style.marginTop).toBe(margin)
  }
  vi.unstubAllGlobals()
})
