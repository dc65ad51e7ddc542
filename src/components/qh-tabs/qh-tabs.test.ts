import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { h } from 'vue'
import QhTabs from './index.vue'
import { arrangeTabs } from './tabs'

const open = (props: InstanceType<typeof QhTabs>['$props']) =>
  mount(QhTabs, {
    props: { swiper: true, ...props },
    slots: Object.fromEntries(
      [0, 1, 2].map((slot) => [
        `tab${slot}`,
        ({ data }: { data: { name: string } }) => h('p', `${slot} ${data.name}`),
      ]),
    ),
  })

/** What a finger does: the browser scrolls to a page. */
async function swipeTo(tabs: ReturnType<typeof open>, page: number) {
  const pager = tabs.get<HTMLElement>('.pages')
  Object.defineProperty(pager.element, 'clientWidth', { value: 375, configurable: true })
  pager.element.scrollLeft = page * 375
  await pager.trigger('touchstart')
  await pager.trigger('scroll')
}

test('a tab without records keeps its place, but cannot be chosen and has no page', async () => {
  const range = [
    { name: '经营异常', count: 0 },
    { name: '经营异常(5)', count: 5 },
    { name: '经营异常', count: 2 },
  ]
  const tabs = open({ range, current: 1 })
  expect(tabs.findAll('[role=tab]').map((tab) => tab.text())).toEqual(['经营异常0', '经营异常5', '经营异常2'])
  expect(tabs.findAll('.page').map((page) => page.text())).toEqual(['1 经营异常(5)', ''])

  await tabs.findAll('[role=tab]')[0]!.trigger('click')
  expect(tabs.emitted('change')).toBeUndefined()
  await swipeTo(tabs, 1)
  expect(tabs.emitted('change')).toEqual([[2]])
  expect(tabs.findAll('.page')[1]!.text()).toBe('2 经营异常')
})

test.each([
  [
    'no tab has records',
    {
      range: [
        { name: '甲', count: 0 },
        { name: '乙', count: null },
      ],
    },
    ['空数据'],
  ],
  [
    'counts are ignored',
    { range: [{ name: '甲', count: 0 }, { name: '乙' }], ignoreCount: true },
    ['0 甲', ''],
  ],
  [
    'a tab is hidden',
    {
      range: [
        { name: '甲', count: 1, hidden: true },
        { name: '乙', count: 1 },
      ],
    },
    ['1 乙'],
  ],
])('pages when %s', (_, props, pages) => {
  expect(
    open(props)
      .findAll('.page')
      .map((page) => page.text()),
  ).toEqual(pages)
})

test('the arrow keys lead past tabs that cannot be chosen', async () => {
  const range = [
    { name: '甲', count: 1 },
    { name: '乙', count: 0 },
    { name: '丙', count: 1 },
  ]
  const tabs = open({ range })
  for (const key of ['ArrowRight', 'ArrowRight', 'ArrowLeft'])
    await tabs.get('[role=tablist]').trigger('keydown', { key })
  expect(tabs.emitted('change')).toEqual([[2]])
  expect(tabs.get('[aria-selected=true]').text()).toBe('甲1')
})

test('a tab without a count can be chosen', async () => {
  const tabs = open({ range: [{ name: '甲', count: 1 }, { name: '乙' }], swiper: false })
  await tabs.findAll('[role=tab]')[1]!.trigger('click')
  expect(tabs.emitted('change')).toEqual([[1]])
})

test('a chosen tab without a page asks for the page at its own place', () => {
  const { pageOf } = arrangeTabs(
    [
      { name: '甲', count: 0 },
      { name: '乙', count: 1 },
      { name: '丙', count: 1 },
    ],
    false,
  )
  expect([0, 1, 2, -1].map(pageOf)).toEqual([0, 0, 1, 0])
})
