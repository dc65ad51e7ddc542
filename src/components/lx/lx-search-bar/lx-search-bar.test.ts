import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { pageStack } from '@/platform/page-stack'
import LxSearchBar from './lx-search-bar.vue'

beforeEach(() => pageStack.relaunch('/pages/query/company/index/index'))

test.each([
  ['138 0013 8000', '13800138000'],
  ['(2024) 浙01民初5号', '(2024)浙01民初5号'],
  ['（2024） 浙01民初5号', '（2024） 浙01民初5号'],
  ['珩渡 科技', '珩渡 科技'],
])('%s is searched as %s', async (typed, value) => {
  const bar = mount(LxSearchBar, { attachTo: document.body })
  await bar.get('input').setValue(typed)
  expect(bar.emitted('input')).toEqual([[{ value, isTyped: true }]])
  expect(bar.get('input').element.value).toBe(value)
  await bar.get('form').trigger('submit')
  await bar.get('[aria-label=搜索]').trigger('click')
  expect(bar.emitted('confirm')).toEqual([[{ value }], [{ value }]])
})

test('unfinished Chinese words are not searched', async () => {
  const bar = mount(LxSearchBar)
  const input = bar.get('input')
  input.element.value = 'heng du'
  await input.trigger('input', { isComposing: true })
  expect(bar.emitted('input')).toBeUndefined()
  input.element.value = '珩渡'
  await input.trigger('compositionend')
  expect(bar.emitted('input')).toEqual([[{ value: '珩渡', isTyped: true }]])
})

test('the page sets the text, the buttons empty it, and a cancel without typing is counted', async () => {
  const log = vi.spyOn(console, 'info')
  const bar = mount(LxSearchBar, { props: { searchText: '' } })
  expect(bar.find('[aria-label=清空]').exists()).toBe(false)
  await bar.setProps({ searchText: '珩渡' })
  await bar.get('[aria-label=清空]').trigger('click')
  expect(bar.get('input').element.value).toBe('')
  await bar.setProps({ searchText: '岑' })
  await bar.get('.cancel').trigger('click')
  expect(bar.emitted()).toMatchObject({ clear: [[]], cancel: [[{ value: '岑' }]] })
  expect(bar.emitted('input')).toBeUndefined()
  expect(log).toHaveBeenCalledWith('埋点数据：', 'coresearch_click', { button_name: '输入页-取消' })

  log.mockClear()
  await bar.get('input').setValue('珩')
  await bar.get('.cancel').trigger('click')
  expect(log).not.toHaveBeenCalled()
})
