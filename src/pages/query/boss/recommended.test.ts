import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { $api, RequestError } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { useRecommendedBosses } from './recommended'

const boss = { id: 'P1', personidStr: 'P1', perName: '岑砚舟' }
const ask = vi.fn()

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 2, 4, 9) })
  localStore.clear()
  ask.mockReset().mockResolvedValue({ code: 20000, data: [boss] })
  vi.spyOn($api, 'personRecommend').mockImplementation(ask)
})
afterEach(() => vi.useRealTimers())

async function open() {
  const bosses = useRecommendedBosses()
  await bosses.load()
  return [bosses.proposalList.value.length, bosses.status.value, ask.mock.calls.length]
}

test('persons are recommended anew each day', async () => {
  expect(await open()).toEqual([1, 'onlyScroll', 1])
  vi.setSystemTime(new Date(2026, 2, 4, 23, 59))
  expect(await open()).toEqual([1, 'onlyScroll', 1])
  vi.setSystemTime(new Date(2026, 2, 5, 0, 1))
  expect(await open()).toEqual([1, 'onlyScroll', 2])
})

test('an empty list is asked for again, and a failure ends the wait', async () => {
  ask.mockResolvedValueOnce({ code: 20000, data: [] })
  expect(await open()).toEqual([0, 'onlyScroll', 1])
  ask.mockRejectedValueOnce(new RequestError('000', '没有网络'))
  expect(await open()).toEqual([0, 'ftpFailed', 2])
  // The login ended meanwhile.
  ask.mockResolvedValueOnce(undefined)
  expect(await open()).toEqual([0, 'ftpFailed', 3])
  expect(await open()).toEqual([1, 'onlyScroll', 4])
})
