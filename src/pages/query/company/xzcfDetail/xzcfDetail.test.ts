import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import type { DimensionReply } from '@/api/company'
import { $api } from '@/common/request'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import XzcfDetail from './xzcfDetail.vue'

const open = async (params: object) => {
  const query = encodeURIComponent(JSON.stringify({ orderNo: 'N1', entName: '珩渡', ...params }))
  pageStack.relaunch(`/pages/query/company/xzcfDetail/xzcfDetail?params=${query}`)
  const view = mount(XzcfDetail, { attachTo: document.body })
  await vi.waitFor(() => expect($api.searchCompany).toHaveBeenCalled())
  await flushPromises()
  return view
}

const answer = (data: Partial<DimensionReply>) => ({ code: 20000, data: { state: 2, apiState: 2, ...data } })
const penalty = { decideNo: '余税罚〔2025〕3号', decideDate: '2025-06-18 00:00:00' }
const penalties = (count: number) => ({
  apiData: { count: { ssxxcfCount: count }, list: [{ ssxxcfList: [penalty] }] },
})

test('a failed load can be tried again, and a penalty opens in full', async () => {
  const search = vi.spyOn($api, 'searchCompany').mockResolvedValueOnce(answer({ apiState: 1 }))
  const view = await open({ dataType: 'shuiWuJu' })
  expect(search.mock.calls[0]![0]).toEqual({ orderNo: 'N1', dataType: 'detail', extractType: 'ssxxcfList' })
  expect(prompts.toast?.title).toBe('数据异常')
  expect(pageStack.top()?.title).toBe('税务处罚')

  search.mockResolvedValueOnce(answer(penalties(1)))
  await view.get('[role=alert] button').trigger('click')
  await flushPromises()
  expect(view.text()).toMatch(/共有1条税务处罚.*余税罚〔2025〕3号.*2025-06-18$/)

  const push = vi.spyOn(pageStack, 'push').mockReturnValue(undefined as never)
  await view.get('article').trigger('click')
  expect(decodeURIComponent(push.mock.calls[0]![0])).toMatch(
    /module\/detail\?.*"adminPunishment-detail".*余税罚/,
  )
})

test('an address hands nothing to the page but what it reads', async () => {
  vi.spyOn($api, 'searchCompany').mockResolvedValueOnce(answer(penalties(1)))
  const view = await open({ dataType: 'shuiWuJu', innerHTML: '<img src="x">', onCreateQuery: 'x' })
  expect([view.find('img').exists(), view.findAll('article').length]).toEqual([false, 1])
})

test('a company without penalties says so, whatever rows came along', async () => {
  vi.spyOn($api, 'searchCompany').mockResolvedValueOnce(answer(penalties(0)))
  const view = await open({ dataType: 'shuiWuJu' })
  expect(view.text()).toContain('无数据')
  expect(view.get('article').isVisible()).toBe(false)
})
