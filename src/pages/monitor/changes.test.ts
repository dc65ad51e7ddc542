import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { $api, RequestError } from '@/common/request'
import { useChanges } from './changes'

const changeList = vi.fn()
const monitorCount = vi.fn()
beforeEach(() => {
  changeList.mockReset()
  monitorCount.mockReset()
  vi.spyOn($api, 'changeList').mockImplementation(changeList)
  vi.spyOn($api, 'monitorCount').mockImplementation(monitorCount)
})

const feed = () => effectScope().run(() => useChanges('ent'))!
const rows = (count: number) => ({
  data: { records: Array.from({ length: count }, (_, id) => ({ id: String(id), readState: 0 })) },
})

test('later pages belong to the search, whatever the user has chosen since', async () => {
  changeList.mockResolvedValueOnce(rows(10)).mockResolvedValue(rows(0))
  const changes = feed()
  Object.assign(changes.filter, { readState: '0', level: '1', timeType: 'cw', rules: ['zxz_1', 'zb_1'] })
  await changes.begin()
  expect(changes.isFiltered).toBe(true)

  changes.keywords = '珩渡'
  changes.resetFilter()
  changes.loadNext()
  await flushPromises()
  const asked = {
    limit: 10,
    keywords: '',
    queryType: 'ent',
    level: '1',
    timeType: 'cw',
    readState: '0',
    selectDimensionRules: 'zxz_1,zb_1',
  }
  expect(changeList.mock.calls).toEqual([[{ ...asked, page: 1 }], [{ ...asked, page: 2 }]])
  expect([changes.pages.flat().length, changes.status]).toEqual([10, 'noMore'])
})

test('whoever reads the unread changes misses none, and none comes twice', async () => {
  const unread = Array.from({ length: 34 }, (_, id) => ({ id: String(id), readState: 0 }))
  changeList.mockImplementation(({ page }: { page: number }) =>
    Promise.resolve({ data: { records: unread.slice((page - 1) * 10, page * 10) } }),
  )
  const changes = feed()
  changes.filter.readState = '0'
  await changes.begin()
  const shown = () => changes.pages.flat().map(({ id }) => Number(id))
  const read = (count: number) => {
    for (const change of changes.pages
      .flat()
      .filter(({ readState }) => !readState)
      .slice(0, count)) {
      change.readState = 1
      unread.splice(
        unread.findIndex(({ id }) => id === change.id),
        1,
      )
    }
  }
  for (const count of [3, 10, 0, 4]) {
    read(count)
    changes.loadNext()
    await flushPromises()
  }
  // So many come in above that the next page holds nothing new.
  unread.unshift(...Array.from({ length: 12 }, (_, id) => ({ id: String(100 + id), readState: 0 })))
  while (changes.status === 'more') {
    changes.loadNext()
    await flushPromises()
  }
  const old = Array.from({ length: 34 }, (_, id) => id)
  expect(shown().filter((id) => id < 100)).toEqual(old)
})

test.each([
  ['', undefined, 'empty', undefined],
  ['珩渡', () => Promise.resolve({ data: 2 }), 'empty', true],
  ['珩渡', () => Promise.resolve({ data: 0 }), 'empty', false],
  ['珩渡', () => Promise.reject(new RequestError('000', '')), 'ftpFailed', undefined],
])('nothing found for “%s” says whether it is monitored, unless that is unknown', async (...row) => {
  const [keywords, count, status, isMonitored] = row
  changeList.mockResolvedValue(rows(0))
  if (count) monitorCount.mockImplementation(count)
  const changes = feed()
  changes.keywords = keywords
  await changes.begin()
  expect([changes.status, changes.isMonitored]).toEqual([status, isMonitored])
})
