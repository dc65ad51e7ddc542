import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import { config } from '@/config'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import WebView from '@/platform/web-view.vue'
import Relation from './index.vue'

const ask = vi.fn()
beforeEach(() => {
  vi.useFakeTimers()
  ask.mockReset()
  vi.spyOn($api, 'relationData').mockImplementation(ask)
})
enableAutoUnmount(afterEach)
afterEach(() => vi.useRealTimers())

const answer = (data: object) => ({ code: 20000, data })

function open(relationType = '14', relationOrderNo = 'WEB1') {
  pageStack.relaunch(
    `/pages/query/company/relation/index?relationOrderNo=${relationOrderNo}&relationType=${relationType}`,
  )
  const view = mount(Relation)
  const graph = () => view.findComponent(WebView)
  return { view, graph, say: (message: object) => graph().vm.$emit('message', message as never) }
}

test('the graph loads once its data is there, and its first message with a code ends the waiting', async () => {
  ask
    .mockResolvedValueOnce(answer({ state: 1 }))
    .mockResolvedValue(answer({ apiState: 2, relationUserSign: 'a&b' }))
  const { graph, say } = open()
  await vi.advanceTimersByTimeAsync(2000)
  expect(ask).toHaveBeenCalledTimes(2)
  expect(graph().exists()).toBe(false)
  await vi.advanceTimersByTimeAsync(300)
  expect(graph().props('src')).toBe(
    `${config.urlWeb}relation/relationApp?relationOrderNo=WEB1&appSign=a%26b&relationType=14`,
  )
  expect(prompts.loading?.title).toBe('加载中...')

  say({ type: 'save', code: 2 })
  expect(prompts.toast?.title).toBe('保存功能开发中...')
  say({ code: 0 })
  await vi.advanceTimersByTimeAsync(600)
  expect(prompts.loading).toBeDefined()
  say({ code: 2 })
  say({ code: 3 })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(prompts.loading).toBeUndefined()
  expect(graph().exists()).toBe(true)
})

test.each([
  ['a first message other than success', { code: 3 }],
  ['no message at all', undefined],
])('%s is a failure that can be tried again', async (_, message) => {
  ask.mockResolvedValue(answer({ apiState: 2, relationUserSign: 's' }))
  const { view, graph, say } = open()
  await vi.advanceTimersByTimeAsync(2500)
  if (message) say(message)
  await vi.advanceTimersByTimeAsync(message ? 600 : 20_000)
  expect([graph().exists(), prompts.toast?.title, prompts.loading]).toEqual([false, '数据异常', undefined])
  void view.get('[role=alert] button').trigger('click')
  await vi.advanceTimersByTimeAsync(2500)
  expect(graph().exists()).toBe(true)
})

test.each([
  [answer({ state: 3 }), '13', 'WEB1', '暂无实际控制人信息'],
  [answer({ apiState: 7 }), '14', 'WEB1', '数据异常'],
  [undefined, '14', 'WEB1', '未登录'],
  [answer({ apiState: 2 }), '14', '', '数据异常'],
])('an order that answers %o says so', async (reply, type, orderNo, text) => {
  ask.mockResolvedValue(reply)
  open(type, orderNo)
  await vi.advanceTimersByTimeAsync(600)
  expect([prompts.toast?.title, prompts.loading]).toEqual([text, undefined])
})

test('nobody asks for a page that was left', async () => {
  ask.mockResolvedValue(answer({ state: 1 }))
  const { view } = open()
  await vi.advanceTimersByTimeAsync(500)
  view.unmount()
  await vi.advanceTimersByTimeAsync(5000)
  expect(ask).toHaveBeenCalledOnce()
  expect(prompts.loading).toBeUndefined()
})
