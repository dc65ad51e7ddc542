import { mount } from '@vue/test-utils'
import { beforeEach, expect, test } from 'vitest'
import { pageStack } from '@/platform/page-stack'
import QhNavbar from './index.vue'

const routes = () => pageStack.pages().map(({ route }) => route)

beforeEach(() => pageStack.relaunch('/pages/me/me'))

test('the way back leads one page back, or home from the only page', async () => {
  pageStack.push('/pages/user/setting/setting')
  const bar = mount(QhNavbar)
  await bar.get('.back').trigger('click')
  expect(routes()).toEqual(['pages/me/me'])
  await bar.get('.back').trigger('click')
  expect(routes()).toEqual(['pages/index/index'])
  expect(bar.emitted('goback')).toHaveLength(2)
})

test('a bar without a way back does nothing there, but shows what its page puts there', async () => {
  const bar = mount(QhNavbar, { props: { hideBack: true }, slots: { backIcon: '<i class="own" />' } })
  await bar.get('.own').trigger('click')
  expect(bar.emitted('goback')).toBeUndefined()
  expect(routes()).toEqual(['pages/me/me'])
})
