import { beforeEach, expect, test } from 'vitest'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import { findCurrent, findCurrentModule, formatTotalText, getRenderInfo, navToRiskById } from './risk'

beforeEach(() => {
  prompts.toast = undefined
  pageStack.relaunch('/pages/index/index')
})

test.each([
  ['限制高消费', 'xzgxfxz'],
  ['zbls', 'zbls'],
  ['APP/小程序', 'appAndMiniprogram'],
  ['招聘信息', undefined],
  ['toString', undefined],
  ['', undefined],
])('the dimension "%s" is %s', (key, code) => expect(findCurrentModule(key)?.dataType).toBe(code))

test('a pair knows both of its dimensions', () => {
  expect(getRenderInfo('ls')).toMatchObject({
    name: '历史被执行人',
    current: 1,
    tablist: [{ dataType: 'zxz' }, { dataType: 'ls' }],
  })
  expect(getRenderInfo('nonsense')).toMatchObject({ name: '数据类型异常', component: 'not_define' })
})

test.each([
  [[0, 5], 0, 1],
  [[4, 0], 1, 0],
  [[0, 0], 1, 0],
  [[0, 0, 5], 1, 2],
  [[1, 2], 7, 0],
])('of tabs with %o records, asked for %i, opens %i', (counts, preferred, opened) =>
  expect(
    findCurrent(
      counts.map((count) => ({ count })),
      preferred,
    ),
  ).toBe(opened),
)

test('totals read by the kind of what is counted', () => {
  const total = (count: number, code: string) => formatTotalText(count, findCurrentModule(code)!)
  expect([total(3, '受益股东'), total(2, '历史股权冻结')]).toEqual(['共3个受益股东', '共2条历史股权冻结'])
})

test('only dimensions with a list of their own open it', () => {
  const option = { orderNo: 'N1', entid: 'e0', personid: 'p1' }
  expect([navToRiskById({ ...option, dataType: '开庭公告' }), pageStack.pages().length]).toEqual([false, 1])
  expect(navToRiskById({ ...option, dataType: '被执行人', hidden: true })).toBe(true)
  expect(pageStack.top()?.options).toEqual({
    dataType: '被执行人',
    orderNo: 'N1',
    personid: 'p1',
    hidden: 'true',
  })
  expect(navToRiskById({ orderNo: 'N1', dataType: '被执行人' })).toBeUndefined()
  expect([prompts.toast, pageStack.pages().length]).toEqual([{ title: '参数异常' }, 2])
})
