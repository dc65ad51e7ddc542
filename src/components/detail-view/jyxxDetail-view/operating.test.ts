import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { describe, expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import { pageStack } from '@/platform/page-stack'
import type { DetailOperations } from '../dimension-detail'
import type { DimensionOperations } from '../dimension-list'
import { cleanContent } from './announcements/announcement'
import bidBX from './bidBX'
import bidZBDetail from './bidZBDetail'
import customsRegistrations from './businessInfoCustomReg'
import jobs from './zpxx'

const operationsOf = (view: VueWrapper) => view.vm.$.exposed as DimensionOperations & DetailOperations

async function list(component: Parameters<typeof mount>[0], rows: object[]) {
  const view = mount(component, { props: { orderNo: 'N1' } })
  operationsOf(view).setApiPageData({ code: 20000, data: { apiData: rows } })
  await view.vm.$nextTick()
  return view
}

describe('an announcement', () => {
  test.each([
    ['公告正文{_}第一条{^^^}，TBL_START_TAG表格tbl_end_tag完', '公告正文第一条，表格完'],
    ['一二三四五六七<br/><br/><br/>八', '一二三四五六七<br/><br/>八'],
    ['一二三四\\n五六\\R七\\t八   九&GT;十', '一二三四五六七八 九十'],
    ['正好十个字的一段正文', ''],
    ['本公告全文较长，请登录后查看公告详情。', ''],
    [null, ''],
  ])('%s', (content, text) => expect(cleanContent(content)).toBe(text))

  test('shows its own text, of which nothing runs', async () => {
    const view = mount(bidZBDetail)
    const content = '<p>中标结果公告如下：</p><img src="x" onerror="alert(1)"><script>alert(2)</script>'
    operationsOf(view).setApiData({ content, title: '伺服电机采购', znum: 1200, agency: '' })
    await view.vm.$nextTick()
    expect(view.text()).toContain('中标金额1,200元')
    expect(view.text()).toMatch(/公告正文中标结果公告如下：$/)
    expect(view.html()).not.toMatch(/onerror|alert|<img/)
  })

  test.each([
    ['招标公告', 'bidBX-Detail'],
    ['中标结果', 'bidZB-Detail'],
  ])('is fetched by a tap: %s', async (type, dataType) => {
    const record = { title: '全文' }
    const fetch = vi.spyOn($api, 'queryRiskDetailV2').mockResolvedValue({ code: 20000, data: record })
    const view = await list(bidBX, [{ idStr: 'B1', type }])
    await view.get('.qh-list-item').trigger('click')
    await flushPromises()
    expect(fetch).toHaveBeenCalledWith({
      id: 'B1',
      extractType: 'managementBidNotice',
      bidType: type,
      orderNo: 'N1',
    })
    expect(view.emitted('toDetail')).toEqual([[{ dataType, itemData: record }]])
  })
})

test('every customs registration is shown', async () => {
  const view = await list(customsRegistrations, [{ customsCode: '3301' }, { customsCode: '3302' }])
  expect(view.findAll('.qh-list-item')).toHaveLength(2)
})

test('a job opens only where it is offered on the web', async () => {
  const push = vi.spyOn(pageStack, 'push').mockImplementation(() => {})
  const addresses = ['https://jobs.example.com/1?a=b', 'None', '', null, 'javascript:alert(1)']
  const view = await list(
    jobs,
    addresses.map((url) => ({ position: '工程师', region: 'None', url })),
  )
  const cards = view.findAll('.qh-list-item')
  expect(cards.map((card) => card.classes('is-link'))).toEqual([true, false, false, false, false])
  expect(cards[0]!.text()).toContain('办公地点-')
  for (const card of cards) await card.trigger('click')
  await flushPromises()
  expect(push.mock.calls).toEqual([
    ['/components/detail-view/jyxxDetail-view/outerWeb?url=https%3A%2F%2Fjobs.example.com%2F1%3Fa%3Db'],
  ])
})
