import { flushPromises } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { reloadIfOutdated } from '@/platform/app-reload'
import { useDimensionComponent } from './dimension-component'

vi.mock('@/platform/app-reload')
vi.mock('./tables', () => ({ loadDimension: () => Promise.reject(new Error('404')) }))

test('a list whose file is missing at the second try, too, starts the newer app', async () => {
  const { problem, load } = useDimensionComponent('adminPunishment')
  await flushPromises()
  expect(problem.value).toBe('notLoaded')
  expect(reloadIfOutdated).not.toHaveBeenCalled()
  await load()
  expect(reloadIfOutdated).toHaveBeenCalledOnce()
})
