import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { reactive } from 'vue'
import type { GraphNode, GraphRequest } from '@/api/relations'
import { storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { run } from '@/hooks/auth'
import { useHoldingTree } from './holding-tree'
import { compareValueByRule } from './ratio-rules'

const node = (entname: string, fields: Partial<GraphNode> = {}): GraphNode => ({
  entid: entname,
  relationEntid: entname,
  entname,
  invType: '2',
  ...fields,
})

const ask = vi.fn<(request: GraphRequest) => Promise<unknown>>()
const answer = (data: GraphNode) => ask.mockResolvedValueOnce({ code: 20000, data })
beforeEach(() => {
  ask.mockReset()
  vi.spyOn($api, 'queryGraphics').mockImplementation(ask as never)
})

async function grow(company: GraphNode) {
  const rules = reactive({ entid: '甲', dataType: 'shareHolder' as const, filterRatio: '', landscape: false })
  const onFailure = vi.fn()
  const tree = useHoldingTree(() => rules, onFailure)
  answer(company)
  void tree.load()
  await flushPromises()
  const names = () => tree.rows.value.map((row) => row.node.data.entname)
  const row = (name: string) => tree.rows.value.find((one) => one.node.data.entname === name)!
  const tap = (name: string) => tree.toggle(row(name).node)
  return { tree, rules, onFailure, names, row, tap }
}

test.each([
  ['-1', '1%', true],
  ['', '1%', true],
  ['==100', '100.00%', true],
  ['>66', '66.5%', true],
  ['>50', '50%', false],
  ['>=5', '5%', true],
  ['<5', '5%', false],
  ['>50', '-', true],
  ['>50', null, true],
  ['>50', 60, true],
  ['>50', 0, false],
  ['>50', '若干', false],
  ['alert(1)', '1%', true],
])('rule "%s" lets a share of %s pass: %s', (rule, ratio, passes) =>
  expect(compareValueByRule(rule, ratio)).toBe(passes),
)

test('a tree whose login has ended comes after the next one', async () => {
  vi.useFakeTimers()
  ask.mockResolvedValueOnce(undefined).mockResolvedValueOnce({ code: 20000, data: node('甲') })
  const tree = useHoldingTree(() => ({ entid: '甲', dataType: 'shareHolder' }), vi.fn())
  await tree.load()
  expect(tree.state.value).toBe('failed')
  storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
  run()
  await vi.runAllTimersAsync()
  expect(tree.rows.value).toHaveLength(1)
  vi.useRealTimers()
})

test('a level is asked for once, kept while folded, and asked for again after a failure', async () => {
  const { names, row, tap, onFailure } = await grow(node('甲', { children: [node('乙'), node('丙')] }))
  expect(names()).toEqual(['甲', '乙', '丙'])

  ask.mockRejectedValueOnce(new Error('offline'))
  tap('乙')
  await flushPromises()
  expect(onFailure).toHaveBeenCalledOnce()
  answer(node('乙', { children: [node('丁', { invType: '1' })] }))
  tap('乙')
  tap('乙')
  await flushPromises()
  expect(names()).toEqual(['甲', '乙', '丁', '丙'])
  tap('乙')
  expect(names()).toEqual(['甲', '乙', '丙'])
  tap('乙')
  tap('丁')
  expect(ask).toHaveBeenCalledTimes(3)

  answer(node('丙', { children: null }))
  tap('丙')
  await flushPromises()
  expect(row('丙').canOpen).toBe(false)
})

test('a filter hides holders with all that is behind them; an expanded tree has every row once', async () => {
  const children = [
    node('乙', { fundedRatio: '3%', children: [node('丁', { fundedRatio: '90%' })] }),
    node('丙', { fundedRatio: '-' }),
    node('乙', { fundedRatio: '40%' }),
  ]
  const { tree, rules, names } = await grow(node('甲', { children }))
  expect(names()).toEqual(['甲', '乙', '丁', '丙', '乙'])
  expect(new Set(tree.rows.value.map((row) => row.node.id)).size).toBe(5)
  expect(tree.depth.value).toBe(2)
  rules.filterRatio = '>=5'
  expect(names()).toEqual(['甲', '丙', '乙'])
  expect(tree.rows.value.map(({ trunks }) => trunks)).toEqual([[], [0], []])
})

test('an upright screen ends at the tenth level, one on its side at the twenty-first', async () => {
  const chain = (level: number): GraphNode =>
    node(`第${level}层`, level < 21 ? { children: [chain(level + 1)] } : {})
  const { tree, rules, names, tap, row } = await grow(chain(0))
  expect(names()).toHaveLength(11)
  expect(tap('第10层')).toBe(true)
  rules.landscape = true
  expect(names()).toHaveLength(22)
  expect([tap('第21层'), row('第21层').canOpen]).toEqual([false, false])
  rules.landscape = false
  tree.closeDeepest()
  rules.landscape = true
  expect(names()).toHaveLength(11)
  expect(ask).toHaveBeenCalledOnce()
})

test('what was asked for an earlier tree is dropped, and no reply is no empty tree', async () => {
  const { tree, names, tap } = await grow(node('甲', { children: [node('乙')] }))
  let arrive = (_: unknown) => {}
  ask.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
  tap('乙')
  answer(node('甲', { children: [node('丙')] }))
  void tree.load(1)
  await flushPromises()
  arrive({ data: node('乙', { children: [node('丁')] }) })
  await flushPromises()
  expect(names()).toEqual(['甲', '丙'])

  ask.mockResolvedValueOnce(undefined)
  await tree.load()
  expect(tree.state.value).toBe('failed')
  answer(node('甲', { children: null }))
  await tree.load()
  expect(tree.state.value).toBe('empty')
})
