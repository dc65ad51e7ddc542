import { effectScope } from 'vue'
import { expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { run } from './auth'
import { useRowPager, type RowPage } from './pager'

const rows = (count: number) => Array.from({ length: count }, (_, index) => index)
const start = (fetch: (page: number) => Promise<RowPage<number> | undefined>) =>
  effectScope().run(() => useRowPager({ fetch }))!

test('a failed page keeps the rows and is asked for again', async () => {
  const fetch = vi
    .fn<(page: number) => Promise<RowPage<number>>>()
    .mockResolvedValueOnce({ rows: rows(10) })
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce({ rows: rows(3) })
  const pager = start(fetch)
  await pager.loadNext()
  await pager.loadNext()
  expect([pager.status.value, pager.pages.length]).toEqual(['failed', 1])
  await pager.loadNext()
  expect([pager.status.value, pager.pages.flat().length]).toEqual(['noMore', 13])
  await pager.loadNext()
  expect(fetch.mock.calls).toEqual([[1], [2], [2]])
})

test('a list whose login ended goes on after the next one', async () => {
  vi.useFakeTimers()
  const fetch = vi
    .fn()
    .mockResolvedValueOnce(undefined)
    .mockResolvedValueOnce({ rows: rows(3) })
  const pager = start(fetch)
  await pager.loadNext()
  expect(pager.status.value).toBe('ftpFailed')
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  run()
  await vi.runAllTimersAsync()
  expect([pager.status.value, fetch.mock.calls.length]).toEqual(['noMore', 2])
  vi.useRealTimers()
})

test('a reply that belongs to an older list is dropped', async () => {
  let answerOld = (_: RowPage<number>) => {}
  const fetch = vi
    .fn<(page: number) => Promise<RowPage<number>>>()
    .mockReturnValueOnce(new Promise((resolve) => (answerOld = resolve)))
    .mockResolvedValueOnce({ rows: [7], total: 1 })
  const pager = start(fetch)
  const old = pager.loadNext()
  void pager.loadNext()
  await pager.restart()
  answerOld({ rows: rows(10) })
  await old
  expect([pager.status.value, pager.pages.flat()]).toEqual(['noMore', [7]])
  expect(fetch).toHaveBeenCalledTimes(2)
})

test.each([
  ['the total is reached', { rows: rows(10), total: 10 }, 'noMore'],
  ['the backend knows no total', { rows: rows(10), total: 0 }, 'more'],
  ['there is nothing', { rows: [] }, 'empty'],
])('%s', async (_, reply, status) => {
  const pager = start(() => Promise.resolve(reply))
  await pager.loadNext()
  expect(pager.status.value).toBe(status)
})
