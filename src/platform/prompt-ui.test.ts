import { expect, test, vi } from 'vitest'
import { prompts, promptUi } from './prompt-ui'

test('a toast that comes under an indicator has its time after it, and only then', () => {
  vi.useFakeTimers()
  promptUi.showLoading()
  promptUi.toast('上传失败')
  vi.advanceTimersByTime(5000)
  promptUi.hideLoading()
  vi.advanceTimersByTime(1900)
  expect(prompts.toast?.title).toBe('上传失败')
  promptUi.hideLoading()
  vi.advanceTimersByTime(200)
  expect(prompts.toast).toBeUndefined()
})
