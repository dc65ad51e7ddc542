import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import type { Component } from 'vue'
import { $api } from '@/common/request'
import { PageQuery } from '@/platform/page-address'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import IntangiblePage from '../intangibleAssets/index.vue'
import PropertyPage from './index.vue'

const name = '甲&乙=丙有限公司'
const ask = vi.fn<typeof $api.searchCompany>()

beforeEach(() => {
  vi.spyOn($api, 'searchCompany').mockImplementation(ask.mockReset())
  prompts.toast = undefined
})

async function open(page: Component, path: PageUrl, apiData: object) {
  ask.mockResolvedValue({ code: 20000, data: { state: 2, apiState: 2, apiData } } as never)
  pageStack.relaunch(`${path}?name=${encodeURIComponent(name)}&orderNo=N1`)
  const view = mount(page)
  await flushPromises()
  return view
}
const openProperty = (apiData: object) => open(PropertyPage, '/pages/query/assets/index', apiData)

const opened = () => {
  const { route, options } = pageStack.top()!
  const query = new PageQuery(options)
  return [route, query.json('params') ?? query.typed()]
}

test.each([
  [9998, '有9998条线索'],
  [9999, '有9999+条线索'],
  [0, '未查询到相关数据'],
  [undefined, '没有加载成功'],
])('%s clues', async (count, text) => {
  const view = await openProperty({ count, amount: 5, listData: { patentList: { count } } })
  expect(view.text()).toContain(text)
  expect(view.findAll('.kind')).toHaveLength(count ? 1 : 0)
})

test('a card for each kind that has records, each opening its list', async () => {
  const view = await openProperty({
    count: 5,
    amount: 1260,
    listData: {
      tddyList: { landAddress: '甲地', mortgageAmt: 0, count: 2 },
      tdzrList: null,
      dcdyList: '-',
      patentList: { propertyRight: '一种装置', result: '480000', count: 3 },
      trademarksList: { propertyRight: '珩渡', count: null },
    },
  })
  const cards = view.findAll('.kind')
  expect(cards.map((card) => card.get('h2').text())).toEqual([
    '土地抵押更多(2)',
    '专利信息更多(3)',
    '商标信息更多',
  ])
  expect([cards[0]!.get('dd').text(), cards[1]!.get('dd').text()]).toEqual(['-', '480,000'])

  await cards[0]!.trigger('click')
  const origin = { orderNo: 'N1', entName: name }
  expect(opened()).toEqual(['pages/query/assets/detail', { ...origin, dataType: 'tuDiDiYa' }])
  await cards[1]!.trigger('click')
  expect(opened()).toEqual([
    'pages/query/company/zscqDetail/zscqDetail',
    { ...origin, dataType: 'patent', totalCount: 3 },
  ])
})

test('numbers of records add up, and only a kind that has some opens', async () => {
  const count = {
    patentCount: '5',
    trademarksCount: -2,
    softCopyRightsCount: 12,
    productionCopyRightsCount: null,
  }
  const view = await open(IntangiblePage, '/pages/query/intangibleAssets/index', { count })
  expect(view.text()).toContain('无形资产17条')
  const tap = (kind: string) =>
    view
      .findAll('button')
      .find((button) => button.text() === kind)!
      .trigger('click')

  await tap('商标信息')
  expect([opened()[0], prompts.toast?.title]).toEqual(['pages/query/intangibleAssets/index', '无数据'])
  await tap('专利信息')
  expect(opened()[1]).toEqual({ orderNo: 'N1', entName: name, dataType: 'patent', totalCount: 5 })
})
