import { afterEach, expect, test, vi } from 'vitest'
import { httpTransport } from './http-transport'

afterEach(() => vi.useRealTimers())

test('a slow download goes on, one that stands still fails', async () => {
  vi.useFakeTimers()
  let send!: (text: string) => void
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (_, { signal } = {}) => {
    const body = new ReadableStream({
      start(stream) {
        send = (text) => stream.enqueue(new TextEncoder().encode(text))
        signal!.addEventListener('abort', () => stream.error(signal!.reason))
      },
    })
    return new Response(body, { headers: { 'content-length': '10' } })
  })
  const ended = vi.fn()
  const onProgress = vi.fn()
  httpTransport.download('https://app.lanxi.example/new.apk', onProgress).catch(ended)
  for (const text of ['1', '2', '3']) {
    await vi.advanceTimersByTimeAsync(50_000)
    send(text)
  }
  await vi.advanceTimersByTimeAsync(50_000)
  expect(onProgress.mock.calls).toEqual([[10], [20], [30]])
  expect(ended).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(ended).toHaveBeenCalledOnce()
})
