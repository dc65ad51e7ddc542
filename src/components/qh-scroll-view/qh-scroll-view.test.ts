import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import type { ListStatus } from '@/common/load-status'
import TopTotal from '../top-total/top-total.vue'
import QhScrollView from './index.vue'

let reachEnd: () => void

beforeEach(() => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(listener: (entries: { isIntersecting: boolean }[]) => void) {
        reachEnd = () => listener([{ isIntersecting: true }])
      }
      observe() {}
      disconnect() {}
    },
  )
})

const open = (loadingStatus: ListStatus, props = {}) =>
  mount(QhScrollView, { props: { loadingStatus, ...props }, slots: { default: '<p>行</p>' } })

test.each<[ListStatus, string]>([
  ['more', '上拉显示更多'],
  ['loading', '正在加载...'],
  ['noMore', '没有更多数据了'],
  ['failed', '没有加载成功，重新加载'],
  ['invalid', '您的搜索词太宽泛，建议更换一下搜索词～'],
  ['empty', '没有记录'],
  ['custom', '已展示前100条记录'],
  ['ftpFailed', '没有加载成功请检查网络后再试重新加载'],
  ['onlyScroll', ''],
])('below the rows, %s reads %s', (status, text) => {
  const list = open(status, { emptyText: '没有记录', customText: '已展示前100条记录' })
  expect(list.text().replace(/\s/g, '')).toBe(`行${text}`)
})

test('the end asks for the next page, at once where the rows do not fill the list', async () => {
  const list = open('ftp')
  reachEnd()
  expect(list.emitted('scrolltolower')).toBeUndefined()
  await list.setProps({ loadingStatus: 'more' })
  reachEnd()
  expect(list.emitted('scrolltolower')).toHaveLength(1)
})

test('an end is reached once, and again when rows have come or others took their place', async () => {
  const length = vi.spyOn(HTMLElement.prototype, 'offsetTop', 'get').mockReturnValue(220)
  const list = open('more')
  const events = () => list.emitted('scrolltolower')?.length
  reachEnd()
  list.get('.area').element.scrollTop = 100
  for (const loadingStatus of ['loading', 'more'] as const) {
    await list.setProps({ loadingStatus })
    reachEnd()
  }
  expect(events()).toBe(1)

  await list.setProps({ loadingStatus: 'loading' })
  length.mockReturnValue(440)
  await list.setProps({ loadingStatus: 'more' })
  reachEnd()
  expect(events()).toBe(2)

  length.mockReturnValue(0)
  await list.setProps({ loadingStatus: 'ftp' })
  length.mockReturnValue(440)
  await list.setProps({ loadingStatus: 'more' })
  reachEnd()
  expect(events()).toBe(3)
})

test('a list that takes the place of another begins at its top', async () => {
  const list = open('more')
  const area = list.get('.area').element
  const topAfter = async (props: object) => {
    area.scrollTop = 100
    await list.setProps(props)
    return area.scrollTop
  }
  expect(await topAfter({ loadingStatus: 'loading' })).toBe(100)
  expect(await topAfter({ loadingStatus: 'ftp' })).toBe(0)
  expect(await topAfter({ loadingStatus: 'onlyScroll' })).toBe(100)
  expect(await topAfter({ listKey: 2 })).toBe(0)
})

test('what failed can be asked for again', async () => {
  for (const status of ['failed', 'ftpFailed'] as const) {
    const list = open(status)
    await list.get('button').trigger('click')
    expect(list.emitted('retry')).toHaveLength(1)
  }
})

test('a total marks its numbers and stops counting at ten thousand', () => {
  const total = mount(TopTotal, { props: { text: '共12345条，展示9999条' } })
  expect(total.findAll('b').map((count) => count.text())).toEqual(['10000+', '9999'])
})
