import { effectScope } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { CompanySearchRequest } from '@/api/search'
import { $api, RequestError } from '@/common/request'
import * as statistics from '@/common/statistics'
import { pageStack } from '@/platform/page-stack'
import { useCompanySearch } from './company-search'
import { filterSelection, noCodes } from './filters'

const rows = (name: string, count = 10) =>
  Array.from({ length: count }, (_, index) => ({ ENTNAME: `${name}${index}` }))
const found = (name: string, total = 12, count?: number) =>
  ({
    code: 20000,
    data: rows(name, count),
    total,
    fuzzyId: `F-${name}`,
    aggregation: { entStatus: [] },
  }) as never
const dictionary = { code: 20000, data: [{ code: '33', name: '浙江省' }] }
const choice = (status: string) =>
  filterSelection({ region: noCodes, industry: noCodes, entStatus: { ...noCodes, oneLevelCode: status } }, '')

const pause = () => vi.advanceTimersByTimeAsync(500)
const ask = vi.fn<(request: CompanySearchRequest) => Promise<never>>()
const asked = () => ask.mock.calls.map(([{ searchKey, pageNo }]) => `${searchKey} ${pageNo}`)

let scope = effectScope()
let search: ReturnType<typeof useCompanySearch>

beforeEach(() => {
  vi.useFakeTimers()
  ask.mockReset().mockImplementation(({ searchKey }) => Promise.resolve(found(searchKey)))
  vi.spyOn($api, 'muohuV3').mockImplementation(ask)
  vi.spyOn($api, 'getRegionCodeMultiLevelSenior').mockResolvedValue(dictionary)
  vi.spyOn($api, 'advanceSearchQueryMultiDicSenior').mockResolvedValue(dictionary)
  scope = effectScope()
  search = scope.run(useCompanySearch)!
})
afterEach(() => {
  scope.stop()
  vi.useRealTimers()
})

test('only a text at which the user pauses is searched', async () => {
  for (const text of ['珩渡', '珩渡智 ', '珩', ' ', '珩渡']) {
    search.searchTimer(text)
    await vi.advanceTimersByTimeAsync(300)
  }
  expect(asked()).toEqual([])
  await pause()
  expect(asked()).toEqual(['珩渡 1'])
  search.searchTimer('珩')
  await pause()
  expect([asked().length, search.rows.length, search.fuzzyId]).toEqual([1, 0, 'F-珩渡'])
})

test('a late reply of an older text brings no rows', async () => {
  let answerOld = (_: never) => {}
  ask.mockReturnValueOnce(new Promise((resolve) => (answerOld = resolve)))
  search.searchTimer('旧词')
  await pause()
  search.searchTimer('新词')
  await pause()
  answerOld(found('旧词'))
  await pause()
  expect([search.query.searchKey, search.rows.length, search.rows[0]!.ENTNAME]).toEqual(['新词', 10, '新词0'])
})

test('a page that failed keeps the rows and is asked for again', async () => {
  search.searchTimer('珩渡')
  await pause()
  ask.mockRejectedValueOnce(new RequestError('000', '没有网络'))
  await Promise.all([search.loadNext(), search.loadNext()])
  expect([search.status, search.rows.length]).toEqual(['failed', 10])
  ask.mockResolvedValueOnce(found('末页', 12, 2))
  await search.retry()
  expect([search.status, search.rows.length, asked()]).toEqual(['noMore', 12, ['珩渡 1', '珩渡 2', '珩渡 2']])
})

test('the list ends at a hundred rows, and each page after the first is counted', async () => {
  const stat = vi.spyOn(statistics, 'buttonStatEvent')
  ask.mockResolvedValue(found('珩渡', 250))
  search.searchTimer('珩渡')
  await pause()
  for (let page = 2; page < 15; page++) await search.loadNext()
  expect([search.rows.length, search.total, ask.mock.calls.length]).toEqual([100, 250, 10])
  expect(stat.mock.calls).toEqual(Array(9).fill(['coresearch_click', '结果页-下拉翻页']))
})

test('a choice in the filters searches at once, a new text opens them again', async () => {
  search.searchTimer('珩渡')
  await pause()
  search.filterChange(choice('3'))
  search.filterChange(choice('3'))
  await pause()
  const [, filtered] = ask.mock.calls.map(([request]) => request.selectConditionData)
  expect(Object.entries(JSON.parse(filtered!) as object).filter(([, value]) => value)).toEqual([
    ['status', '3'],
  ])
  expect(Object.keys(JSON.parse(filtered!) as object).join()).toBe(
    'level1_area_code,level2_area_code,level3_area_code,' +
      'level1_industry,level2_industry,level3_industry,level4_industry,status,sort_field',
  )

  search.searchTimer('珩渡智能')
  await pause()
  search.searchTimer('栎汀')
  search.filterChange(choice('3'))
  await pause()
  expect(asked()).toEqual(['珩渡 1', '珩渡 1', '珩渡智能 1', '栎汀 1'])
  expect(ask.mock.calls.map(([request]) => Boolean(request.selectConditionData))).toEqual([
    false,
    true,
    false,
    true,
  ])
  expect($api.getRegionCodeMultiLevelSenior).toHaveBeenCalledOnce()
})

test('a blank around the words keeps the filters and what they found', async () => {
  search.searchTimer('珩渡')
  await pause()
  search.filterChange(choice('3'))
  await pause()
  search.searchTimer('珩渡 ')
  await pause()
  expect([asked().length, search.query.selectConditionData]).toEqual([2, expect.stringContaining('"3"')])
})

test('the filter offers the statuses of all companies that the present words found', async () => {
  const withStatuses = (...names: string[]) =>
    ({
      ...(found('珩渡') as object),
      aggregation: { entStatus: names.map((name) => ({ code: name, name })) },
    }) as never
  const offered = () => search.sources.entStatus.map(({ name }) => name)
  ask.mockResolvedValueOnce(withStatuses())
  search.searchTimer('zzzzz')
  await pause()
  ask.mockResolvedValueOnce(withStatuses('在营', '注销'))
  search.searchTimer('珩渡')
  await pause()
  expect(offered()).toEqual(['在营', '注销'])
  ask.mockResolvedValueOnce(withStatuses('注销'))
  search.filterChange(choice('注销'))
  await pause()
  expect(offered()).toEqual(['在营', '注销'])
})

test('a search that was refused never reads as one without hits', async () => {
  ask.mockRejectedValueOnce(new RequestError('500', '太宽泛', { code: 3_000_000 }))
  search.searchTimer('公司')
  await pause()
  expect([search.status, search.refusal]).toEqual(['ftpFailed', 'tooBroad'])

  ask.mockResolvedValueOnce({ code: 20000, data: { state: 'limit:auth:search' } } as never)
  search.searchTimer('珩渡')
  await pause()
  expect([search.status, search.refusal]).toEqual(['ftpFailed', 'usedUp'])

  ask.mockRejectedValueOnce(new RequestError('500', '-12', { code: 500 }))
  search.searchTimer('栎汀')
  await pause()
  expect([search.status, search.refusal, pageStack.top()?.route]).toEqual([
    'ftpFailed',
    'login',
    'pages/user/login/login',
  ])
  await search.retry()
  expect([search.status, search.rows.length]).toEqual(['more', 10])
})
