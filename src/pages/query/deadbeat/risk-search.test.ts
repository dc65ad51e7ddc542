import { effectScope } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { $api, RequestError } from '@/common/request'
import { prompts } from '@/platform/prompt-ui'
import { useRiskSearch } from './risk-search'

type Request = Parameters<typeof $api.queryRiskFuzzy>[0]

const choices = { region: [{ code: '330000', name: '浙江省', count: 9 }], risk_type: [], year: [] }
const found = (name: string, total = 250, count = 10) =>
  ({
    code: 20000,
    data: {
      list: Array.from({ length: count }, () => ({ risk_type: 'executed', entity_name: name })),
      total,
      orderNo: 'N8',
      aggregation: choices,
    },
  }) as never

const ask = vi.fn<(request: Request) => Promise<never>>()
const asked = () =>
  ask.mock.calls.map(([{ keyword, pageNo, region, year }]) => `${keyword}${region}${year} ${pageNo}`)

let scope = effectScope()
let search: ReturnType<typeof useRiskSearch>

beforeEach(() => {
  vi.useFakeTimers()
  ask.mockReset().mockImplementation(({ keyword }) => Promise.resolve(found(keyword)))
  vi.spyOn($api, 'queryRiskFuzzy').mockImplementation(ask)
  scope = effectScope()
  search = scope.run(useRiskSearch)!
})
afterEach(() => {
  scope.stop()
  vi.useRealTimers()
})

async function searchFor(keyword: string) {
  search.search(keyword)
  await vi.advanceTimersByTimeAsync(1080)
}

test('a keyword is searched once, one character not at all', async () => {
  await searchFor('岑')
  expect(asked()).toEqual([])
  await searchFor('岑砚舟')
  expect([asked(), search.rows.length, search.choices.region.length]).toEqual([['岑砚舟 1'], 10, 1])
})

test('a filter begins a new list, into which the old one no longer comes', async () => {
  await searchFor('珩渡')
  let answerLate = (_: never) => {}
  ask.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
  void search.loadNext()
  search.narrow({ region: '330000' })
  search.narrow({ year: '2025' })
  await vi.advanceTimersByTimeAsync(80)
  answerLate(found('旧'))
  await vi.advanceTimersByTimeAsync(0)
  expect(asked()).toEqual(['珩渡 1', '珩渡 2', '珩渡3300002025 1'])
  expect([search.rows.length, search.rows[0]!.entity_name]).toEqual([10, '珩渡'])
})

test('a page that fails keeps the rows and is asked for again; the list ends at a hundred', async () => {
  await searchFor('珩渡')
  ask.mockRejectedValueOnce(new RequestError('500', '数据服务异常'))
  await search.loadNext()
  expect([search.status, search.rows.length, prompts.toast?.title]).toEqual([
    'failed',
    10,
    '查询失败：数据服务异常',
  ])
  for (let page = 2; page < 15; page++) await search.loadNext()
  expect([search.status, search.rows.length, asked().slice(0, 3), asked().length]).toEqual([
    'noMore',
    100,
    ['珩渡 1', '珩渡 2', '珩渡 2'],
    11,
  ])
})

test('each record keeps the order of the reply that brought it', async () => {
  await searchFor('珩渡')
  ask.mockResolvedValueOnce({ code: 20000, data: { list: [{}], total: 11, orderNo: 'N9' } } as never)
  await search.loadNext()
  expect([search.rows[9]!.orderNo, search.rows[10]!.orderNo]).toEqual(['N8', 'N9'])
})

test('words that fit too much are no failure, and the next ones are searched', async () => {
  ask.mockRejectedValueOnce(new RequestError('500', '太宽泛', { code: 3_000_000 }))
  await searchFor('公司')
  expect(search.status).toBe('invalid')
  await searchFor('珩渡')
  expect([search.status, search.rows.length]).toEqual(['more', 10])
})
