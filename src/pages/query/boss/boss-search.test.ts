import { effectScope } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { BossSearchRequest } from '@/api/persons'
import { $api, RequestError } from '@/common/request'
import { useBossSearch } from './boss-search'

const bosses = (name: string, length = 10) =>
  Array.from({ length }, (_, index) => ({ personidStr: `${index}`, perName: name }))
const found = (name: string, count = 23, length?: number, fuzzyId?: string) =>
  ({ code: 20000, data: { count, fuzzyId, list: bosses(name, length) } }) as never

const pause = () => vi.advanceTimersByTimeAsync(500)
const ask = vi.fn<(request: BossSearchRequest) => Promise<never>>()
const asked = () =>
  ask.mock.calls.map(([{ perName, regionId, nicId, pageNo }]) => [perName, regionId, nicId, pageNo].join())
const keywords: string[] = []

let scope = effectScope()
let search: ReturnType<typeof useBossSearch>

beforeEach(() => {
  vi.useFakeTimers()
  keywords.length = 0
  ask.mockReset().mockImplementation(({ perName }) => Promise.resolve(found(perName)))
  vi.spyOn($api, 'personMohuSearch').mockImplementation(ask)
  scope = effectScope()
  search = scope.run(() => useBossSearch((keyword) => keywords.push(keyword)))!
})
afterEach(() => {
  scope.stop()
  vi.useRealTimers()
})

test('two characters are searched once the user pauses, and are kept without spare blanks', async () => {
  for (const text of ['岑', '岑 ', ' 岑砚  珩渡 ']) search.input(text)
  await pause()
  expect([asked(), keywords]).toEqual([[' 岑砚  珩渡 ,,,1'], ['岑砚 珩渡']])
  search.input('岑 ')
  search.confirm()
  await pause()
  expect([asked().length, search.isSearch, search.rows.length]).toEqual([1, false, 0])
})

test('what is typed or picked while a search runs is searched, and the late reply is dropped', async () => {
  const answers: ((reply: never) => void)[] = []
  ask.mockImplementation(() => new Promise((resolve) => answers.push(resolve)))
  search.input('旧名')
  await pause()
  search.input('新名')
  search.confirm()
  search.region = { name: '浙江省', code: '33' }
  void search.search()
  expect(asked()).toEqual(['旧名,,,1', '新名,,,1', '新名,33,,1'])
  answers[2]!(found('浙江新名', 23, 10, 'F3'))
  answers[0]!(found('旧名', 99, 10, 'F1'))
  answers[1]!(found('新名', 99, 10, 'F2'))
  await pause()
  expect([search.rows[0]!.perName, search.rows.length, search.totalCount, search.fuzzyId]).toEqual([
    '浙江新名',
    10,
    23,
    'F3',
  ])
})

test('the list ends with its last page, and a page that failed is asked for again', async () => {
  search.input('岑砚')
  await pause()
  ask.mockRejectedValueOnce(new RequestError('000', '没有网络'))
  await search.loadNext()
  expect([search.status, search.rows.length]).toEqual(['failed', 10])
  await search.loadNext()
  ask.mockResolvedValueOnce(found('岑砚', 23, 3))
  search.input('岑砚舟')
  await search.loadNext()
  await search.loadNext()
  expect([search.status, search.rows.length]).toEqual(['noMore', 23])
  expect(asked()).toEqual([1, 2, 2, 3].map((page) => `岑砚,,,${page}`))
})

test('a text that is cleared opens the filters again', async () => {
  search.input('岑砚')
  search.industry = { name: '制造业', code: 'C' }
  search.input('')
  search.input('珩渡')
  await pause()
  expect(asked()).toEqual(['珩渡,,,1'])
})
