import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import { hideLoading, showLoading, underIndicator } from './loading'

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
  hideLoading(0)
  vi.useRealTimers()
})

test('whoever leaves the page leaves the sign of its work behind, and the next one has its own', async () => {
  pageStack.start(
    { findEntry: (path) => ({ path, window: {} }), isBackHeardOnFirst: true },
    '/pages/index/index',
  )
  const ends: (() => void)[] = []
  const begin = (title: string) => underIndicator(() => new Promise<void>((done) => ends.push(done)), title)
  const page = effectScope()
  const work = page.run(() => begin('查询中'))
  expect(prompts.loading?.title).toBe('查询中')
  pageStack.push('/pages/me/me')
  page.stop()
  await vi.waitFor(() => expect(prompts.loading).toBeUndefined())

  const next = begin('提交中')
  ends[0]!()
  await work
  expect(prompts.loading?.title).toBe('提交中')
  ends[1]!()
  await next
})
