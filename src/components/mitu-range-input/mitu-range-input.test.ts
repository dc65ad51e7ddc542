import { mount } from '@vue/test-utils'
import { beforeEach, expect, test } from 'vitest'
import { prompts } from '@/platform/prompt-ui'
import MituRangeInput from './mitu-range-input.vue'

beforeEach(() => (prompts.toast = undefined))

test.each([
  ['参保人数', '12.5', '只允许输入[0-2147483647]之间的整数'],
  ['参保人数', '+12', undefined],
  ['注册资本', '-3', '不允许输入负值'],
  ['注册资本', '12.', '只允许保留小数点后两位'],
  ['注册资本', '12.34', undefined],
  ['注册资本', '2147483648', '输入错误(最大值为2147483647)'],
  ['注册资本', '2147483647', undefined],
])('%s: %s', async (label, text, message) => {
  const field = mount(MituRangeInput, { props: { label, inputType: 'number' } })
  const [low, high] = field.findAll('input')
  await low!.setValue(text)
  await low!.trigger('blur')
  expect(prompts.toast?.title).toBe(message)
  expect(low!.element.value).toBe(message ? '' : text)
  expect(high!.element.value).toBe('')
  expect(field.emitted('change')!.at(-1)).toEqual([message ? '' : `${text}￥`])
})

test('bounds in the wrong order clear the field that was left', async () => {
  const props = { label: '注册资本', value: '50￥100', inputType: 'number' as const }
  const field = mount(MituRangeInput, { props })
  const [low, high] = field.findAll('input')
  await low!.setValue('200')
  await low!.trigger('blur')
  expect(prompts.toast?.title).toBe('输入错误(最低必须小于最高)')
  expect([low!.element.value, high!.element.value]).toEqual(['', '100'])
})

test('texts are taken as they are', async () => {
  const field = mount(MituRangeInput, { props: { label: '参保人数' } })
  await field.find('input').setValue('A1')
  await field.find('input').trigger('blur')
  expect([prompts.toast, field.emitted('blur')]).toEqual([undefined, [['A1￥']]])
})
