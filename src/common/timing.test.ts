import { expect, test, vi } from 'vitest'
import { oneAtATime, throttle } from './timing'

test('an action that still runs is not begun again, one that has failed is', async () => {
  const action = vi.fn<() => Promise<string>>().mockRejectedValueOnce('refused').mockResolvedValue('done')
  const submit = oneAtATime(action)
  const first = submit()
  expect(await submit()).toBeUndefined()
  await expect(first).rejects.toBe('refused')
  expect(await submit()).toBe('done')
  expect(action).toHaveBeenCalledTimes(2)
})

test('a throttled action goes on after the clock was set back', () => {
  vi.useFakeTimers({ now: 1e12 })
  const action = vi.fn()
  const tap = throttle(action)
  tap()
  vi.advanceTimersByTime(1000)
  tap()
  expect(action).toHaveBeenCalledOnce()
  vi.setSystemTime(1e12 - 3_600_000)
  tap()
  expect(action).toHaveBeenCalledTimes(2)
  vi.useRealTimers()
})
