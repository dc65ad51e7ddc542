import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { shallowRef } from 'vue'
import LxFilterDropdown from '../lx/lx-filter-dropdown/lx-filter-dropdown.vue'
import QhScrollView from '../qh-scroll-view/index.vue'
import DimensionHost, { type PageRequest } from './dimension-host.vue'
import { amountAndDateMenus, defineFilteredList } from './filtered-list'

const Land = defineFilteredList({
  title: '土地抵押',
  extractType: 'tddyList',
  menus: amountAndDateMenus({ assessAmt: '评估金额' }, ['regStartDate', '抵押日期']),
  card: { layout: 'cells', lines: [{ label: '', value: 'landAddress' }] },
})

vi.mock('./dimension-component', () => ({
  useDimensionComponent: () => ({ component: shallowRef(Land), problem: shallowRef(), load: vi.fn() }),
}))

const found = (names: string[], count = names.length) => ({
  code: 20000,
  data: {
    apiState: 2,
    apiData: { count, amount: 860, listData: { tddyList: names.map((landAddress) => ({ landAddress })) } },
  },
})

test('a filter begins the list anew, stays for its next pages, and stays in reach when nothing is found', async () => {
  const request = vi
    .fn<(asked: PageRequest) => Promise<unknown>>()
    .mockResolvedValueOnce(found(['甲地', '乙地']))
    .mockResolvedValueOnce(found(['丙地'], 2))
    .mockResolvedValueOnce(found(['丁地'], 2))
    .mockResolvedValueOnce(found([]))
  const view = mount(DimensionHost, {
    props: { rules: { request: request as never, size: 20 }, hostProps: {} },
    attachTo: document.body,
  })
  await flushPromises()
  const rows = () => view.findAll('.qh-list-item').map((row) => row.text())
  const bar = view.getComponent(LxFilterDropdown)
  expect([rows(), bar.text()]).toEqual([
    ['甲地', '乙地'],
    expect.stringContaining('共2条线索，预估价值860万元'),
  ])

  bar.vm.$emit('result', { sort: 'regStartDate_asc' })
  await flushPromises()
  expect(rows()).toEqual(['丙地'])
  view.getComponent(QhScrollView).vm.$emit('scrolltolower')
  await flushPromises()
  expect(rows()).toEqual(['丙地', '丁地'])

  bar.vm.$emit('result', { sort: '' })
  await flushPromises()
  expect([rows(), bar.isVisible()]).toEqual([[], true])
  expect(request.mock.calls.map(([{ page, filter }]) => [page, filter])).toEqual([
    [1, ''],
    [1, '{"sort":"regStartDate_asc"}'],
    [2, '{"sort":"regStartDate_asc"}'],
    [1, '{"sort":""}'],
  ])
})
