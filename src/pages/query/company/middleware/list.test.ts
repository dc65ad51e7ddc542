import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import { loadRecordTables } from '@/components/detail-view/risk-records'
import { ModuleListComponentMap } from '@/components/detail-view/tables'
import { getRenderInfo, hasRiskList } from '@/hooks/risk'
import { formatQueryURL } from '@/hooks/util'
import { PageQuery } from '@/platform/page-address'
import { pageStack } from '@/platform/page-stack'
import { countedSections } from '../detail/grid-counts'
import List from './list.vue'
import { listModule } from './module'

/** The first one takes its time. */
beforeAll(() => import('./module/record-tabs.vue'), 30_000)

const count = vi.fn()
const search = vi.fn()
beforeEach(() => {
  count.mockReset()
  search.mockReset()
  vi.spyOn($api, 'queryRiskCountV2').mockImplementation(count)
  vi.spyOn($api, 'queryRiskListV2').mockImplementation(search)
})

async function open(dataType: string) {
  const option = { dataType, entid: 'c1', orderNo: 'N1' }
  pageStack.relaunch(formatQueryURL('/pages/query/company/middleware/list', option))
  const view = mount(List, { attachTo: document.body })
  await vi.dynamicImportSettled()
  await flushPromises()
  return view
}

const reply = (data: object) => ({ code: 20000, data })

test('numbers that do not come are no "nothing found"', async () => {
  count.mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('offline'))
  const view = await open('zxz')
  const retry = () => view.get('[role=alert] button').trigger('click').then(flushPromises)
  await retry()
  await retry()
  expect(count).toHaveBeenCalledTimes(3)
})

test('the tab with records opens and names the page; a fetched record knows its order', async () => {
  count.mockResolvedValue(reply({ riskMort: 0, riskMortHistory: 1 }))
  search.mockResolvedValue(reply([{ id: 'r1', mortgageNo: '7号' }]))
  const view = await open('动产抵押')
  expect(pageStack.top()?.title).toBe('历史动产抵押')
  expect(search).toHaveBeenCalledOnce()

  const fetch = vi.spyOn($api, 'queryRiskDetailV2').mockResolvedValue(reply({ mortgagor: '甲公司' }) as never)
  void view.get('.qh-list-item').trigger('click')
  void view.get('.qh-list-item').trigger('click')
  await flushPromises()
  expect(fetch.mock.calls).toEqual([[{ orderNo: 'N1', extractType: 'riskMortHistory', id: 'r1' }]])
  expect(new PageQuery(pageStack.top()!.options).json('data')).toEqual({ orderNo: 'N1', mortgagor: '甲公司' })
})

const cells = countedSections({ ssxxBasicCount: 1 }).flatMap(({ list }) => list)

test.each(cells.map(({ code }) => code))('the cell %s has a place that shows it', async (code) => {
  if (!hasRiskList(code)) return expect(ModuleListComponentMap[code]).toBeDefined()
  const { component, refs } = getRenderInfo(code)
  expect(listModule(component, Boolean(refs))).toBeDefined()
  if (refs) expect((await loadRecordTables(component))?.row?.lines).not.toHaveLength(0)
})
