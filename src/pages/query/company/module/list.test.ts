import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import QhScrollView from '@/components/qh-scroll-view/index.vue'
import { dimensions } from '@/common/dimensions'
import { $api } from '@/common/request'
import { isListed } from '@/components/detail-view/tables'
import { hasRiskList } from '@/hooks/risk'
import { pageStack } from '@/platform/page-stack'
import List from './list.vue'

type Ask = typeof $api.searchCompanyItem

/** The first one takes its time. */
beforeAll(() => import('../middleware/module/record-tabs.vue'), 30_000)

const search = vi.fn<(asked: Parameters<Ask>[0]) => Promise<unknown>>()
beforeEach(() => {
  search.mockReset()
  vi.spyOn($api, 'searchCompanyItem').mockImplementation(search as never)
})

const rows = (count: number, patname = '甲') => ({
  code: 20000,
  data: { apiState: 2, apiData: Array.from({ length: count }, () => ({ patname, shaName: patname })) },
})

async function open(params: object) {
  const query = encodeURIComponent(
    JSON.stringify({ orderNo: 'N1', entName: '珩渡', gridItem: {}, ...params }),
  )
  pageStack.relaunch(`/pages/query/company/module/list?params=${query}`)
  const view = mount(List, { attachTo: document.body })
  // The dimension's component comes in a file of its own.
  await vi.waitFor(() => expect(view.find('.qh-scroll-view, .blank-view').exists()).toBe(true))
  await vi.dynamicImportSettled()
  await flushPromises()
  return view
}

test('a dimension that is not built says so under its own name', async () => {
  const gridItem = { text: '碳排放\n配额' }
  const view = await open({ dataType: 'carbonQuota', totalCount: 3, gridItem })
  expect(view.text()).toMatch(/^碳排放配额.*3条碳排放配额.*还没有开放/)
  expect(search).not.toHaveBeenCalled()
})

test('every dimension has a component or a module that lists it', () =>
  expect(
    dimensions.filter(({ code }) => !isListed(code) && !hasRiskList(code)),
    'no …-view folder has a file of this name',
  ).toEqual([]))

test('a dimension without a component is drawn as on the risk pages', async () => {
  vi.spyOn($api, 'queryRiskCountV2').mockResolvedValue({
    code: 20000,
    data: { riskMort: 1, riskMortHistory: 2 },
  } as never)
  const ask = vi
    .spyOn($api, 'queryRiskListV2')
    .mockResolvedValue({ code: 20000, data: [{ mortgageNo: '7号' }] } as never)
  const view = await open({ dataType: 'riskMortHistory', entId: 'c1' })
  await vi.waitFor(() => expect(view.text()).toContain('7号'))
  expect(pageStack.top()?.title).toBe('历史动产抵押')
  expect(ask.mock.calls).toMatchObject([[{ id: 'c1', extractType: 'riskMortHistory', orderNo: 'N1' }]])
})

test('a page that failed is asked for again', async () => {
  search
    .mockResolvedValueOnce(rows(7))
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce(rows(1))
  const view = await open({ dataType: 'propertyPatent', totalCount: 8 })
  const list = view.getComponent(QhScrollView)
  expect([view.findAll('.qh-list-item').length, list.props('loadingStatus')]).toEqual([7, 'more'])
  list.vm.$emit('scrolltolower')
  await flushPromises()
  expect([view.findAll('.qh-list-item').length, list.props('loadingStatus')]).toEqual([7, 'failed'])
  list.vm.$emit('retry')
  await flushPromises()
  expect([view.findAll('.qh-list-item').length, list.props('loadingStatus')]).toEqual([8, 'noMore'])
  expect(search.mock.calls.map(([{ page }]) => page)).toEqual([1, 2, 2])
})

test('the tab that has records opens, whichever was asked for', async () => {
  search.mockResolvedValue(rows(1))
  const tabs = [
    { name: '评估结果', dataType: 'inquiryEvaluation', count: 0 },
    { name: '选定评估机构', dataType: 'appointedInquiryEvaluation', count: 1 },
  ]
  const view = await open({ dataType: 'inquiryEvaluation', totalCount: 1, gridItem: { tabs, current: 0 } })
  expect(view.get('[aria-selected=true]').text()).toContain('选定评估机构')
  expect(search.mock.calls.map(([{ extractType }]) => extractType)).toEqual(['appointedInquiryEvaluation'])
})

test('a tab that was left keeps its late rows to itself, and the number is that of the tab', async () => {
  let answerLate = (_: unknown) => {}
  search
    .mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
    .mockResolvedValueOnce(rows(1, '现任'))
  const tabs = [
    { name: '工商登记', dataType: 'shareHolder', count: 8 },
    { name: '最新年报', dataType: 'shareHolderYearReport', count: 0 },
    { name: '历史股东', dataType: 'shareHolderHistory', count: 2 },
  ]
  const gridItem = { historyCountKey: 'shareHolderHistoryCount', tabs, current: 2 }
  const view = await open({ dataType: 'shareHolderHistory', totalCount: 2, gridItem })
  expect(view.get('.total').text()).toBe('2位股东')

  await view.findAll('[role=tab]')[0]!.trigger('click')
  await vi.waitFor(() => expect(search).toHaveBeenCalledTimes(2))
  answerLate(rows(2, '前任'))
  await flushPromises()
  expect(search.mock.calls.map(([{ extractType }]) => extractType)).toEqual([
    'shareHolderHistory',
    'shareHolder',
  ])
  expect([view.get('.total').text(), view.findAll('.qh-list-item').length]).toEqual(['8位股东', 1])
  expect(view.text()).toContain('现任')
})
