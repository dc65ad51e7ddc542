/*
 * Mounts the pages that list one dimension of a company and follows them from the address to the
 * rows, and on to what a tap opens. `open` puts the parameters into the address as JSON, and the
 * page takes them from there. Replies are queued beforehand: `searchAll` stands in for the request
 * that brings a whole list, `searchPage` for the one that goes page by page. Some tests feed the
 * address that a tap produced back into `open`, to see that the next page can live on it.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { Component } from 'vue'
import type { DimensionReply } from '@/api/company'
import { loadDimension } from '@/components/detail-view/tables'
import QhScrollView from '@/components/qh-scroll-view/index.vue'
import { $api } from '@/common/request'
import { PageQuery } from '@/platform/page-address'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import GsDetail from './gsDetail/gsDetail.vue'
import JyfxDetail from './jyfxDetail/jyfxDetail.vue'
import JyxxDetail from './jyxxDetail/jyxxDetail.vue'
import SfDetail from './sfDetail/sfDetail.vue'
import XzcfDetail from './xzcfDetail/xzcfDetail.vue'

/** The first one takes its time. */
beforeAll(() => loadDimension('xzcfOther'), 30_000)

const searchAll = vi.fn<typeof $api.searchCompany>()
const searchPage = vi.fn<(asked: object) => Promise<unknown>>()
// A reset also drops replies that a test queued and did not use, so they can't answer the next
// one.
beforeEach(() => {
  searchAll.mockReset()
  searchPage.mockReset()
  vi.spyOn($api, 'searchCompany').mockImplementation(searchAll)
  vi.spyOn($api, 'searchCompanyItem').mockImplementation(searchPage as never)
})

async function open(page: Component, path: PageUrl, params: object) {
  const query = encodeURIComponent(JSON.stringify({ orderNo: 'N1', entName: '珩渡', ...params }))
  // The address has to be in place before the page is mounted, as that is where it finds its
  // parameters. Encoding keeps the JSON in one piece.
  pageStack.relaunch(`${path}?params=${query}`)
  const view = mount(page, { attachTo: document.body })
  // The dimension's component comes in a file of its own.
  await vi.dynamicImportSettled()
  // The rows appear only after the component has been imported and the mocked reply has come
  // through.
  await flushPromises()
  return view
}
const openPenalties = (params = {}) =>
  open(XzcfDetail, '/pages/query/company/xzcfDetail/xzcfDetail', { dataType: 'shuiWuJu', ...params })

const judicialPage = '/pages/query/company/sfDetail/sfDetail'

/**
 * Both states are 2 in a reply that is ready. The tests override `apiState` with 1 for a failed
 * load and 0 for data still being collected.
 */
const answer = (data: Partial<DimensionReply>) => ({ code: 20000, data: { state: 2, apiState: 2, ...data } })
const penalty = { decideNo: '余税罚〔2025〕3号', decideDate: '2025-06-18 00:00:00', partiesName: '珩渡' }
/**
 * Number and rows are set apart from each other, so that a test can let them disagree.
 */
const penalties = (count: number, rows = [penalty]) =>
  answer({ apiData: { count: { ssxxcfCount: count }, list: [{ ssxxcfList: rows }] } })

test('a load that failed can be tried again, and a penalty opens in full', async () => {
  searchAll.mockResolvedValueOnce(answer({ apiState: 1 }))
  const view = await openPenalties()
  expect(searchAll).toHaveBeenCalledWith({ orderNo: 'N1', dataType: 'detail', extractType: 'ssxxcfList' })
  expect([prompts.toast?.title, pageStack.top()?.title]).toEqual(['数据异常', '税务处罚'])

  // Has to be queued before the button is tapped, since the tap asks again at once.
  searchAll.mockResolvedValueOnce(penalties(1))
  await view.get('[role=alert] button').trigger('click')
  await flushPromises()
  // The date closes the text, which shows that its time of 00:00:00 was cut off.
  expect(view.text()).toMatch(/共有1条税务处罚.*余税罚〔2025〕3号.*2025-06-18$/)

  await view.get('.qh-list-item').trigger('click')
  expect(new PageQuery(pageStack.top()!.options).json('params')).toMatchObject({
    orderNo: 'N1',
    dataType: 'adminPunishment-detail',
  })
})

// In the last case the number promises one penalty and the list is empty. Calling that "nothing
// found" would tell the user something false about the company.
test.each([
  ['no data at all', { code: 20000, data: null as never }],
  ['data that is still collected', answer({ apiState: 0, apiData: [] })],
  ['a number without rows', penalties(1, [])],
])('%s is a failure, not "nothing found"', async (_, reply) => {
  searchAll.mockResolvedValueOnce(reply)
  expect((await openPenalties()).find('[role=alert]').exists()).toBe(true)
})

// The number decides: 0 hides the row that came with it. The row is still in the document, so the
// test asks whether it is visible.
test('a company without penalties says so, whatever rows came along', async () => {
  searchAll.mockResolvedValueOnce(penalties(0))
  const view = await openPenalties()
  expect(view.text()).toContain('无数据')
  expect(view.get('.qh-list-item').isVisible()).toBe(false)
})

test('a page that is not full does not end a list whose number the page before has told', async () => {
  // 8 rows don't fill a page, which could pass for the end of the list. The 11 in `totalCount`
  // says that 3 are still to come, and after them 8 + 3 = 11 closes it.
  const notices = (count: number) => answer({ apiData: Array.from({ length: count }, () => ({})) })
  searchPage.mockResolvedValueOnce(notices(8)).mockResolvedValueOnce(notices(3))
  const params = { dataType: 'justiceAuction', totalCount: 11 }
  const view = await open(JyxxDetail, '/pages/query/company/jyxxDetail/jyxxDetail', params)
  const list = view.getComponent(QhScrollView)
  expect(list.props('loadingStatus')).toBe('more')
  list.vm.$emit('scrolltolower')
  await flushPromises()
  expect([view.findAll('.qh-list-item').length, list.props('loadingStatus')]).toEqual([11, 'noMore'])
})

// Both extra keys mean something to Vue if they reach an element as attributes: one would replace
// its content, the other would be taken for a listener. The row still being there shows that
// neither got through.
test('an address hands nothing to the page but what it reads', async () => {
  searchAll.mockResolvedValueOnce(penalties(1))
  const view = await openPenalties({ innerHTML: '<img src="x">', onCreateQuery: 'x' })
  expect([view.find('img').exists(), view.findAll('.qh-list-item').length]).toEqual([false, 1])
})

test('a judicial list goes on until all are there, and shows its records itself', async () => {
  const rows = Array.from({ length: 10 }, (_, index) => ({ stockName: `质押人${index}` }))
  // Both pages repeat the total of 13, so the list goes on after 10 and ends after 3 more.
  const page = (count: number) => answer({ dataList: rows.slice(0, count), totalCount: 13 })
  searchPage.mockResolvedValueOnce(page(10)).mockResolvedValueOnce(page(3))
  const queryParams = { url: 'riskWarn/searchList', type: '1' }
  const view = await open(SfDetail, judicialPage, { modelType: 'pledge', queryParams })
  const list = view.getComponent(QhScrollView)
  expect(list.props('loadingStatus')).toBe('more')
  list.vm.$emit('scrolltolower')
  await flushPromises()
  expect([view.findAll('.qh-list-item').length, list.props('loadingStatus')]).toEqual([13, 'noMore'])
  // The `queryParams` go along with each page, and the `modelType` pledge has become the
  // `extractType` `gqzyList`.
  expect(searchPage.mock.calls.map(([asked]) => asked)).toMatchObject([
    { ...queryParams, orderNo: 'N1', extractType: 'gqzyList', page: 1, size: 10 },
    { ...queryParams, page: 2 },
  ])

  await view.get('.qh-list-item').trigger('click')
  expect(pageStack.top()?.route).toBe('pages/query/company/sfDetail/sfDetail')
  const record = new PageQuery(pageStack.top()!.options).json<object>('params')!
  // The record travels within the address and is marked `local`, so the page that opens has what
  // it shows.
  expect(record).toMatchObject({ requestType: 'local', itemData: rows[0], title: '股权质押详情' })
  const next = await open(SfDetail, judicialPage, record)
  // Still the 2 requests of the list: opening the record asked for nothing.
  expect([next.text(), searchPage.mock.calls.length]).toEqual([expect.stringContaining('质押人0'), 2])
})

const applicants = [{ entityName: '珩渡' }]
/**
 * The applicant bears the name that `open` passes as `entName`, so one link is the company itself
 * and the other a stranger.
 */
const bankruptcies = [{ applicantList: applicants, respondentList: [{ entityName: '宁波汀岸公司' }] }]

test('the companies of operating risks are still to come', async () => {
  searchAll.mockResolvedValueOnce(answer({ apiData: bankruptcies }))
  const path = '/pages/query/company/jyfxDetail/jyfxDetail'
  const view = await open(JyfxDetail, path, { dataType: 'poChanChongZhong' })
  const [own, other] = view.findAll('a')
  // Clears what loading may have left, so that a toast seen from here on comes from a tap.
  prompts.toast = undefined
  await own!.trigger('click')
  expect(prompts.toast).toBeUndefined()
  await other!.trigger('click')
  expect(prompts.toast).toMatchObject({ title: '敬请期待' })
})

test('a company of the registration opens by a query of its own', async () => {
  // An undefined reply will do, because the test looks only at what was asked.
  const create = vi.spyOn($api, 'searchCompanyCreate').mockResolvedValue(undefined as never)
  const investment = { entName: '宁波汀岸公司', entid: 'c2' }
  searchPage.mockResolvedValueOnce(answer({ apiData: [investment] }))
  const path = '/pages/query/company/gsDetail/gsDetail'
  const view = await open(GsDetail, path, { dataType: 'entInvestment' })
  await view.get('.qh-list-item').trigger('click')
  // `sourceOrderNo` is the order of the page that the tap came from, not that of the new query.
  const asked = { name: '宁波汀岸公司', businessId: 'c2', keyType: 'ent', sourceOrderNo: 'N1' }
  expect(create).toHaveBeenCalledWith(expect.objectContaining(asked))
})
