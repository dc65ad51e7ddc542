import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { RequestError } from '@/common/request'
import { emitPageEvent, pageStack } from '@/platform/page-stack'
import { useHomeList } from './home-list'

const offline = new RequestError('000', '没有网络')
const ask = vi.fn<() => Promise<string[]>>()

beforeEach(() => {
  vi.useFakeTimers()
  pageStack.relaunch('/pages/index/index')
  ask.mockReset()
})
afterEach(() => vi.useRealTimers())

const start = () => {
  let list!: ReturnType<typeof useHomeList<string>>
  mount({ setup: () => ((list = useHomeList(ask)), () => null) })
  return list
}

test('without a network the list asks again by itself while the page is in sight', async () => {
  ask.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline).mockResolvedValue(['珩渡'])
  const list = start()
  await vi.advanceTimersByTimeAsync(50)
  expect(list.status.value).toBe('failed')

  emitPageEvent(pageStack.top(), 'hide')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(ask).toHaveBeenCalledTimes(1)
  emitPageEvent(pageStack.top(), 'show')
  await vi.advanceTimersByTimeAsync(150)
  expect([ask.mock.calls.length, list.status.value, list.rows.value]).toEqual([3, 'ready', ['珩渡']])
})

test('a refusal waits for the user, and a list that is there stays', async () => {
  ask.mockRejectedValueOnce(new RequestError('500', '维护中')).mockResolvedValueOnce(['珩渡'])
  const list = start()
  await vi.advanceTimersByTimeAsync(60_000)
  expect([ask.mock.calls.length, list.status.value]).toEqual([1, 'failed'])
  await list.load()
  ask.mockRejectedValue(offline)
  await list.load()
  await vi.advanceTimersByTimeAsync(60_000)
  expect([ask.mock.calls.length, list.status.value, list.rows.value]).toEqual([3, 'failed', ['珩渡']])
})
