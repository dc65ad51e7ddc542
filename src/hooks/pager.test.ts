import { effectScope } from 'vue'
import { expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { run } from './auth'
import { useRowPager, type RowPage } from './pager'

const rows = (count: number) => Array.from({ length: count }, (_, index) => index)
const start = (fetch: (page: number) => Promise<RowPage<number> | undefined>) =>
  effectScope().run(() => useRowPager({ fetch, read: (reply) => reply }))!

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
  ['few came in above', '543 321 210 ', '543210'],
  ['as many came in above as were there', '765 432 765 432 10', '76543210'],
  ['the backend always sends the same ones', '543 543 543 543 543', '543'],
])('known rows stand once, and every load brings new ones or the end: %s', async (_, pages, shown) => {
  const pager = effectScope().run(() =>
    useRowPager({
      size: 3,
      fetch: (page) => Promise.resolve([...pages.split(' ')[page - 1]!]),
      read: (signs) => ({ rows: signs }),
      idOf: (sign) => sign,
    }),
  )!
  let held = -1
  while (pager.rows.value.length > held) {
    held = pager.rows.value.length
    await pager.loadNext()
  }
  expect([pager.rows.value.join(''), pager.status.value]).toEqual([shown, 'noMore'])
})

/** Pages as the backend sends them, by the number of their rows. */
test.each<[string, total: number | string | undefined, sizes: number[], status: string]>([
  ['the total is reached', 10, [10], 'noMore'],
  ['the total is not reached by pages that are not full', 25, [8, 10], 'more'],
  ['fewer rows come than were counted', 12, [10, 1, 0], 'noMore'],
  ['nobody counts, and the page is full', 0, [10], 'more'],
  ['nobody counts, and the page is not full', undefined, [10, 9], 'noMore'],
  ['there is nothing', 0, [0], 'empty'],
  ['there is nothing, which a text says', '0', [0], 'empty'],
  ['there is nothing, though rows were counted', 3, [0], 'ftpFailed'],
])('%s', async (_, total, sizes, status) => {
  const pager = start((page) => Promise.resolve({ rows: rows(sizes[page - 1]!), total }))
  for (let page = 0; page < sizes.length; page++) await pager.loadNext()
  expect([pager.rows.value.length, pager.status.value]).toEqual([sizes.reduce((a, b) => a + b), status])
})
