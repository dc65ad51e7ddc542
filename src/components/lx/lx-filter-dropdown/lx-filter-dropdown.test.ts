import { enableAutoUnmount, mount, type VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { prompts } from '@/platform/prompt-ui'
import LxFilterDropdown from './lx-filter-dropdown.vue'
import type { FilterItem, FilterMenu } from './menus'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 2, 10) })
  prompts.toast = undefined
})
enableAutoUnmount(afterEach)

const menus: FilterMenu[] = [
  {
    name: '金额',
    type: 'amt',
    submenu: [{ title: '抵押金额（万元）', type: 'Amount', key: 'mortgageAmt', minValue: '', maxValue: '' }],
  },
  { name: '日期', type: 'time', submenu: [{ title: '', type: 'Date', key: 'regStartDate' }] },
  {
    name: '类型',
    type: 'type',
    submenu: [
      { title: '全部', value: '' },
      { title: '土地', value: 'land' },
    ],
  },
  {
    name: '排序',
    type: 'sort',
    submenu: [
      { title: '默认', value: '' },
      { title: '金额从大到小', value: 'mortgageAmt_desc' },
    ],
  },
]

const open = (filterData = menus) =>
  mount(LxFilterDropdown, { props: { filterData }, attachTo: document.body })

/** Taps what the user sees under this text. */
async function tap(bar: VueWrapper, ...texts: string[]) {
  for (const text of texts) {
    vi.advanceTimersByTime(500)
    const button = bar.findAll('button, [role=button]').find((one) => one.text() === text && one.isVisible())
    if (!button) throw new Error(`${text} is not there`)
    await button.trigger('click')
    await nextTick()
    await nextTick()
  }
}
const lastOf = (bar: VueWrapper, event: string) => bar.emitted(event)?.at(-1)?.[0]
const fields = (bar: VueWrapper) => bar.findAll('input').map(({ element }) => element.value)

test('the texts that go to the backend are exact, and every value applied so far goes along', async () => {
  const bar = open()
  await tap(bar, '排序', '金额从大到小')
  expect(lastOf(bar, 'result')).toEqual({ sort: 'mortgageAmt_desc' })

  await tap(bar, '金额')
  await bar.findAll('input')[0]!.setValue('100')
  await tap(bar, '确定', '日期', '2025年', '确定', '类型', '土地', '确定')
  expect(lastOf(bar, 'result')).toEqual({
    sort: 'mortgageAmt_desc',
    amt: `[
  {
    "title": "抵押金额（万元）",
    "type": "Amount",
    "key": "mortgageAmt",
    "minValue": "100",
    "maxValue": "",
    "submenu": []
  }
]`,
    time: `{
  "startTime": "2025-03-10",
  "endTime": "",
  "isclose": false
}`,
    type: 'land',
  })
})

test('what was typed but not applied is gone at the next opening', async () => {
  const bar = open()
  await tap(bar, '金额')
  await bar.findAll('input')[0]!.setValue('100')
  await tap(bar, '金额', '金额')
  expect(fields(bar)).toEqual(['', ''])
  await bar.findAll('input')[1]!.setValue('7')
  await tap(bar, '确定', '金额')
  await bar.findAll('input')[1]!.setValue('8')
  await tap(bar, '重置')
  expect(fields(bar)).toEqual(['', ''])
  await tap(bar, '金额', '金额')
  expect(fields(bar)).toEqual(['', '7'])
  expect(bar.emitted('result')).toHaveLength(1)
})

test('the wheel shows only dates that exist and are not to come', async () => {
  const bar = open()
  await tap(bar, '日期')
  const columns = () => bar.findAll('.van-picker-column').map((column) => column.findAll('li').at(-1)!.text())
  expect(columns()).toEqual(['2026年', '3月', '10日'])
  await tap(bar, '2024年', '1月', '31日', '2月')
  expect(columns()).toEqual(['2026年', '12月', '29日'])
  expect(bar.text()).toContain('2024-02-29')
  await tap(bar, '12月', '31日', '2026年')
  expect(bar.text()).toContain('2026-03-10')
  expect(columns()).toEqual(['2026年', '3月', '10日'])
})

test('a start after the end is refused; a reset leaves both open', async () => {
  const bar = open()
  await tap(bar, '日期', '2025年', '结束时间', '2024年', '确定')
  expect(prompts.toast?.title).toBe('开始时间不能大于结束时间')
  expect(bar.emitted('result')).toBeUndefined()
  await tap(bar, '重置', '确定')
  expect(JSON.parse((lastOf(bar, 'result') as { time: string }).time)).toMatchObject({
    startTime: '',
    endTime: '',
  })
})

test('a second tap on a tab within 150 ms is ignored', async () => {
  const bar = open()
  await tap(bar, '排序')
  const tab = bar.findAll('nav button')[3]!
  vi.advanceTimersByTime(100)
  await tab.trigger('click')
  expect(tab.attributes('aria-expanded')).toBe('true')
  vi.advanceTimersByTime(100)
  await tab.trigger('click')
  expect(tab.attributes('aria-expanded')).toBe('false')
})

const chips = (count: number): FilterItem[] =>
  Array.from({ length: count }, (_, index) => ({ name: `项${index}`, value: `v${index}` }))

const tree: FilterItem[] = [
  {
    name: '浙江',
    value: 'zj',
    submenu: [
      { name: '杭州', value: 'hz', submenu: chips(9) },
      { name: '宁波', value: 'nb' },
    ],
  },
  { name: '上海', value: 'sh' },
]
const groups: FilterItem[] = [{ name: '组', submenu: chips(5) }]

test.each<[string, FilterMenu, string[], unknown, unknown, string]>([
  ['a flat tree', { name: '省', type: 'hierarchy', submenu: chips(3) }, ['项1'], [1], ['v1'], '项1'],
  [
    'a branch',
    { name: '省', type: 'hierarchy', submenu: tree },
    ['浙江', '杭州'],
    [0, 0, null],
    ['zj', 'hz', null],
    '杭州',
  ],
  [
    'a chip',
    { name: '省', type: 'hierarchy', submenu: tree },
    ['浙江', '更多', '项8'],
    [0, 0, 8],
    ['zj', 'hz', 'v8'],
    '项8',
  ],
  [
    'columns',
    { name: '省', type: 'hierarchy-column', submenu: tree },
    ['浙江', '杭州', '项2'],
    [0, 0, 2],
    ['zj', 'hz', 'v2'],
    '项2',
  ],
  [
    'a short column',
    { name: '省', type: 'hierarchy-column', submenu: tree },
    ['浙江', '宁波'],
    [0, 1, null],
    ['zj', 'nb', null],
    '宁波',
  ],
  [
    'several chips',
    { type: 'filter', submenu: groups },
    ['项3', '项1', '项2', '项2', '确定'],
    [[1, 3]],
    [['v1', 'v3']],
    '筛选',
  ],
  ['one chip', { name: '一', type: 'radio', submenu: groups }, ['项3', '项1', '确定'], [[1]], ['v1'], '一'],
  ['no chip', { name: '一', type: 'radio', submenu: groups }, ['项3', '项3', '确定'], [[]], [[]], '一'],
])('trees and groups report positions and values: %s', async (_, menu, taps, index, value, tabName) => {
  const bar = open([menus[3]!, menu])
  await tap(bar, menu.name ?? '筛选', ...taps)
  expect(bar.emitted('confirm')).toEqual([[{ index: [[], index], value: [[], value] }]])
  expect(bar.findAll('nav button')[1]!.text()).toBe(tabName)
})

test('a tree goes back to the confirmed choice at each opening and at a tap on its root', async () => {
  const bar = open([{ name: '省', type: 'hierarchy-column', submenu: tree }])
  const chosen = () => bar.findAll('[aria-pressed=true]').map((one) => one.text())
  await bar.setProps({ defaultSelected: [[0, 1, null]] })
  await tap(bar, '省')
  expect(chosen()).toEqual(['浙江', '宁波'])
  await tap(bar, '杭州')
  expect(chosen()).toEqual(['浙江', '杭州'])
  await tap(bar, '浙江')
  expect(chosen()).toEqual(['浙江', '宁波'])
  await tap(bar, '杭州', '省', '省')
  expect(chosen()).toEqual(['浙江', '宁波'])
  expect(bar.emitted('confirm')).toBeUndefined()
})
