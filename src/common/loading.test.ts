import { expect, test, vi } from 'vitest'
import { prompts } from '@/platform/prompt-ui'
import { showLoading, underIndicator } from './loading'

test('the sign of work stays as long as the work, and one that nobody hides goes by itself', async () => {
  vi.useFakeTimers()
  const work = underIndicator(() => new Promise((done) => setTimeout(done, 60_000)), '提交中')
  await vi.advanceTimersByTimeAsync(59_000)
  expect(prompts.loading?.title).toBe('提交中')
  await vi.advanceTimersByTimeAsync(1000)
  await work
  expect(prompts.loading).toBeUndefined()

  showLoading()
  await vi.advanceTimersByTimeAsync(9999)
  expect(prompts.loading).toBeDefined()
  await vi.advanceTimersByTimeAsync(1)
  expect(prompts.loading).toBeUndefined()
  vi.useRealTimers()
})
