import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import type { Component } from 'vue'
import changeHistory from './changeHistory'
import entInvestment from './entInvestment'
import frInvestment from './frInvestment'

async function show(dimension: Component, apiData: unknown) {
  const view = mount(dimension)
  view.vm.$.exposed!.setApiPageData({ code: 20000, data: { apiData } })
  await view.vm.$nextTick()
  return view
}

test('a company that represents another one opens by its own id, one without an id by its name', async () => {
  const held = { entName: '乙有限公司', entid: 'c2', personName: '杭州甲有限公司', personId: 'c1' }
  const view = await show(entInvestment, [held, { ...held, personId: 'e0' }, { entName: '丙有限公司' }])
  const [linked, unlinked, withoutId] = view.findAll('.qh-list-item')
  await linked!.get('dd a').trigger('click')
  await unlinked!.get('dd').trigger('click')
  await withoutId!.trigger('click')
  expect(view.emitted('createQuery')).toEqual([
    [{ name: '杭州甲有限公司', type: 'company', businessId: 'c1' }],
    [{ name: '乙有限公司', type: 'company', businessId: 'c2' }],
    [{ name: '丙有限公司', type: 'company' }],
  ])
})

test.each([
  [{ regCap: '100.500', regCapCur: '人民币元' }, '100.5 万元人民币'],
  [{ regCap: '100.500', regCapCur: '人民币元', entType: '个体' }, '100.5 元人民币'],
  [{ regCap: '200', regCapCur: '' }, '200 万元人民币'],
  [{ regCap: '200', regCapCur: '-' }, '200 万元人民币'],
  [{ regCap: '' }, '-'],
  [{ regCap: '-', regCapCur: '-' }, '-'],
])('capital %o', async (row, text) => {
  const view = await show(frInvestment, { list: [{ gsxxInfo: { frdwtzList: [row] } }] })
  expect(view.text()).toContain(`注册资本${text}投资比例`)
})

test('the texts of a change keep their marks and nothing that could run', async () => {
  const altAf = `<font class='fc-text'>货物进出口</font><img src=x onerror=alert(1)><a href="javascript:alert(1)">技术</a>`
  const view = await show(changeHistory, { list: [{ gsxxInfo: { bgxxList: [{ altBe: '', altAf }] } }] })
  expect(view.text()).toMatch(/变更前-变更后货物进出口技术$/)
  expect(view.get('.hit').text()).toBe('货物进出口')
  expect(view.find('img, a').exists()).toBe(false)
})
