import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { nextTick } from 'vue'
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

test('a tap beside it closes it without an answer', async () => {
  const modal = await open()
  await modal.get('.van-overlay').trigger('click')
  expect(modal.emitted('change')).toEqual([[false]])
  expect(modal.emitted('confirm') ?? modal.emitted('cancel')).toBeUndefined()
})
