import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { localStore } from '@/platform/local-store'
import Download from './Download.vue'

beforeEach(() => {
  localStore.clear()
  vi.useFakeTimers({ now: new Date(2026, 2, 7) })
})
afterEach(() => vi.useRealTimers())

test('the offer comes back on the day after it was closed, or at once when it only went with its page', async () => {
  const bar = mount(Download)
  const isShown = async () => {
    bar.vm.show()
    await bar.vm.$nextTick()
    return bar.find('.download').exists()
  }
  expect(await isShown()).toBe(true)
  bar.vm.close()
  expect(await isShown()).toBe(true)
  await bar.get('[aria-label=关闭]').trigger('click')
  expect(localStore.get('APP_DOWNLOAD_WINDOW')).toEqual({ dateStr: '2026-3-7', count: 1 })
  expect(await isShown()).toBe(false)
  vi.setSystemTime(new Date(2026, 2, 8))
  expect(await isShown()).toBe(true)
})
