import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { shallowRef } from 'vue'
import QhScrollView from '../qh-scroll-view/index.vue'
import DimensionHost from './dimension-host.vue'
import { defineDimensionList } from './dimension-list'

const Patents = defineDimensionList({
  title: '专利',
  apiName: 'patent',
  card: { layout: 'rows', lines: [{ label: '名称', value: 'name' }] },
})
vi.mock('./dimension-component', () => ({
  useDimensionComponent: () => ({ component: shallowRef(Patents), problem: shallowRef(), load: vi.fn() }),
}))

const silent = {}

/** What the page before counted, what each reply says besides its rows, and how many rows the pages hold. */
test.each<[string, total: number | undefined, reply: object, pages: number[], status: string]>([
  ['nobody counts', undefined, silent, [10, 10, 3], 'noMore'],
  ['too few were counted before', 10, silent, [10, 10, 3], 'noMore'],
  ['too many were counted before', 30, silent, [10, 7, 0], 'noMore'],
  ['a page in the middle is short', 23, silent, [10, 3, 10, 0], 'noMore'],
  ['the total is null', 13, { totalCount: null }, [10, 3], 'noMore'],
  ['the total is a text', undefined, { totalCount: '22' }, [10, 2, 10, 0], 'noMore'],
  ['the total is too small', undefined, { totalCount: 10 }, [10, 3], 'noMore'],
  ['the total is too large', undefined, { totalCount: 30 }, [10, 3, 0], 'noMore'],
  ['counted rows are missing', 5, silent, [0], 'ftpFailed'],
  ['there are none any more', 5, { totalCount: '0' }, [0], 'empty'],
  ['the order knows of none', 5, { apiState: 3 }, [0], 'empty'],
])('%s', async (_, total, reply, pages, status) => {
  const request = vi.fn(({ page }: { page: number }) =>
    Promise.resolve({
      code: 20000,
      data: {
        apiState: 2,
        apiData: Array.from({ length: pages[page - 1]! }, () => ({ name: '甲' })),
        ...reply,
      },
    }),
  )
  const view = mount(DimensionHost, {
    props: { rules: { request, tolerance: 5, hasTotal: true }, hostProps: { total } },
  })
  await flushPromises()
  const list = view.getComponent(QhScrollView)
  while (list.props('loadingStatus') === 'more') {
    list.vm.$emit('scrolltolower')
    await flushPromises()
  }
  expect([request.mock.calls.length, list.props('loadingStatus')]).toEqual([pages.length, status])
  const listed = pages.reduce((sum, rows) => sum + rows)
  expect(parseInt(list.props('totalText')!.replace('共有', ''))).toBeGreaterThanOrEqual(listed)
})
