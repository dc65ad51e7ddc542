import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { pageStack } from '@/platform/page-stack'
import { byApiState, byBothStates, orderData, readableReply } from './order-data'

beforeEach(() => {
  vi.useFakeTimers()
  pageStack.relaunch('/pages/index/index')
})
afterEach(() => vi.useRealTimers())

const answer = (data: object) => vi.fn(() => Promise.resolve({ code: 20000, data }))

test.each([
  [{ state: 2, apiState: 2 }, 2, 2],
  [{ state: 2 }, 0, 0],
  [{ state: 1, apiState: 2 }, 1, 2],
  [{ state: '3', apiState: 1 }, 3, 3],
  [{ state: 4, apiState: 2 }, 4, 2],
])('%o reads as %i by both states and as %i by the second', (reply, both, second) =>
  expect([byBothStates(reply as never), byApiState(reply as never)]).toEqual([both, second]),
)

test.each([
  [{ apiData: [] }, true],
  [{ state: 2, apiData: [] }, true],
  [{ apiState: 3 }, true],
  [{ state: 1, apiState: 0, apiData: [] }, false],
  [{ state: 4, apiState: 4, apiData: [] }, false],
  [{}, false],
  [null, false],
])('%o can be read as a list: %s', (data, isReadable) => {
  const read = () => readableReply({ code: 20000, data })
  if (isReadable) expect(read()).toEqual({ code: 20000, data })
  else expect(read).toThrow()
})

test('is asked for again in pauses until it is ready', async () => {
  const ask = answer({ state: 1 })
  const order = orderData(ask)
  await vi.advanceTimersByTimeAsync(499)
  expect(ask).toHaveBeenCalledOnce()
  ask.mockResolvedValueOnce({ code: 20000, data: { state: 2, apiState: 2, name: '珩渡' } })
  await vi.advanceTimersByTimeAsync(1)
  expect(await order).toMatchObject({ state: 'ready', data: { name: '珩渡' } })
})

test('data that takes minutes to collect is waited for', async () => {
  const ask = answer({ state: 1 })
  const order = orderData(ask)
  await vi.advanceTimersByTimeAsync(180_000)
  ask.mockResolvedValueOnce({ code: 20000, data: { state: 2, apiState: 2 } })
  await vi.advanceTimersByTimeAsync(500)
  expect(await order).toMatchObject({ state: 'ready' })
})

test('a page that has gone hears of nothing, not even of a failure', async () => {
  let fail = (_: Error) => {}
  const order = orderData(() => new Promise<never>((_, reject) => (fail = reject)))
  pageStack.relaunch('/pages/me/me')
  fail(new Error())
  await expect(order).resolves.toBeUndefined()
})
