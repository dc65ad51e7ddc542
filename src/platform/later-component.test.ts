import { mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import { h } from 'vue'
import { laterComponent } from './later-component'

afterEach(() => vi.useRealTimers())

test('a part whose file did not come is asked for until it does', async () => {
  vi.useFakeTimers()
  const load = vi.fn(() => Promise.resolve({ render: () => '到了' }))
  load.mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'))
  const laterPart = laterComponent(load)
  const part = mount({ render: () => h('p', h(laterPart)) })
  await vi.advanceTimersByTimeAsync(10_000)
  expect([part.text(), load.mock.calls.length]).toEqual(['到了', 3])
})
