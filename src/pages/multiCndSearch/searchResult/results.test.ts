import { effectScope } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { AdvanceSearchRequest } from '@/api/customers'
import { $api, RequestError } from '@/common/request'
import { useResults } from './results'

const reply = (name: string, { total = 25, count = 10, ...rest } = {}) =>
  ({
    code: 20000,
    data: {
      exportCount: total,
      totalCount: total,
      pageNo: 1,
      aaData: Array.from({ length: count }, (_, index) => [`${index}`, name, '1<br/>2<br/>3', null]),
      ...rest,
    },
  }) as never

const ask = vi.fn<(request: AdvanceSearchRequest) => Promise<never>>()

function asked() {
  const pairs = JSON.parse(ask.mock.lastCall![0].aoData) as { name: string; value: string }[]
  const fields = Object.fromEntries(pairs.map(({ name, value }) => [name, value]))
  return { start: fields.iDisplayStart, condition: JSON.parse(fields.cSearch_conditionData!) as object }
}

let scope = effectScope()
let results: ReturnType<typeof useResults>

beforeEach(() => {
  ask.mockReset().mockImplementation(() => Promise.resolve(reply('公司')))
  vi.spyOn($api, 'advanceSearchCompany').mockImplementation(ask)
  scope = effectScope()
  results = scope.run(() => useResults({ contact: 'all', status: ['1', '2,21'], regcap: '' }))!
})
afterEach(() => scope.stop())

test('pages follow each other until all rows are there; a failed one is asked for again', async () => {
  await results.restart()
  expect(asked()).toEqual({ start: 0, condition: { contact: 'all', status: '1,2,21' } })
  expect(results.rows[0]).toMatchObject({ contact: '1，2，3', email: '' })
  ask.mockRejectedValueOnce(new RequestError('900', '繁忙'))
  await results.loadNext()
  expect([results.status, results.isBusy, results.rows.length, results.count]).toEqual([
    'failed',
    false,
    10,
    25,
  ])
  await results.loadNext()
  expect([results.status, asked().start]).toEqual(['more', 10])
  ask.mockResolvedValueOnce(reply('公司', { count: 5 }))
  await results.loadNext()
  expect([results.status, results.rows.length]).toEqual(['noMore', 25])
})

test('a new order drops the late reply of the old one', async () => {
  let answer = (_: never) => {}
  ask.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  const late = results.restart()
  await results.sortBy('REGCAP:desc')
  answer(reply('旧公司'))
  await late
  expect(asked().condition).toMatchObject({ sort_field: 'REGCAP:desc' })
  expect(new Set(results.rows.map(({ name }) => name))).toEqual(new Set(['公司']))
  await results.sortBy('default')
  expect(asked().condition).not.toHaveProperty('sort_field')
})

test('a busy backend and a used-up day are told apart from no results', async () => {
  ask.mockResolvedValueOnce(reply('公司', { flagLimit: '1' } as never))
  await results.restart()
  expect([results.isUsedUp, results.count, results.rows]).toEqual([true, 0, []])
  ask.mockRejectedValueOnce(new RequestError('900', '繁忙'))
  await results.restart()
  expect([results.isBusy, results.isUsedUp]).toEqual([true, false])
})
