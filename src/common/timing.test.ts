import { expect, test, vi } from 'vitest'
import { oneAtATime } from './timing'

test('an action that still runs is not begun again, one that has failed is', async () => {
  const action = vi.fn<() => Promise<string>>().mockRejectedValueOnce('refused').mockResolvedValue('done')
  const submit = oneAtATime(action)
  const first = submit()
  expect(await submit()).toBeUndefined()
  await expect(first).rejects.toBe('refused')
  expect(await submit()).toBe('done')
  expect(action).toHaveBeenCalledTimes(2)
})
