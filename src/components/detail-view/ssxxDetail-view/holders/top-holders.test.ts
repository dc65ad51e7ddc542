import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { defineTopHolders } from './top-holders'

test('two periods with the same date keep their own holders', async () => {
  const view = mount(defineTopHolders('十大股东', 'ssxxTenStockHolder'), { attachTo: document.body })
  const period = (stockHolderName: string) => ({
    publishDate: '2024-06-30',
    holderList: [{ stockHolderName, stockHolderId: 'c1', invtype: '2', holdStocks: '' }],
  })
  const apiData = [period('甲公司'), period('乙公司')]
  expect(view.vm.$.exposed!.setApiData({ code: 20000, data: { apiData } })).toBe(2)
  await view.vm.$nextTick()
  const holder = () => view.get('.qh-list-item')
  expect(holder().text()).toMatch(/甲公司持股数量-持股比例-/)
  await view.get('.period-menu button').trigger('click')
  await view.findAll('.drop-options button')[1]!.trigger('click')
  expect(holder().text()).toContain('乙公司')
  await holder().trigger('click')
  expect(view.emitted('createQuery')).toEqual([[{ name: '乙公司', type: 'company', businessId: 'c1' }]])
})
