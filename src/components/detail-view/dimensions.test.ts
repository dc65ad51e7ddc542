import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { navigatePersonMain } from '@/hooks/person'
import { pageStack } from '@/platform/page-stack'
import QhAds from '../qh-ads/index.vue'
import { defineDimensionDetail, type DetailOperations } from './dimension-detail'
import { defineDimensionList, type DimensionOperations } from './dimension-list'
import { defineDimensionRecord } from './dimension-record'
import { company, type Card } from './fields'
import type { DimensionReply } from './reply-rows'
import { detailComponents, DimensionComponentRegistry, loadDimension } from './tables'

vi.mock('@/hooks/person', () => ({ navigatePersonMain: vi.fn() }))
beforeEach(() => vi.mocked(navigatePersonMain).mockClear())

const operationsOf = (view: VueWrapper) => view.vm.$.exposed as DimensionOperations & DetailOperations
const reply = (data: object): DimensionReply => ({ code: 20000, data })

async function show(name: string, data: object, props = {}) {
  const view = mount((await loadDimension(name))!, { props })
  const operations = operationsOf(view)
  const received = operations.setApiData(reply(data))
  await view.vm.$nextTick()
  return { view, operations, received }
}

const Penalties = defineDimensionList({
  title: '处罚',
  apiName: 'detail',
  extractType: 'cfList',
  countKey: 'cfCount',
  hasTotal: true,
  hasAdvert: true,
  open: 'cf-detail',
  card: {
    layout: 'rows',
    lines: [
      { label: '文号', value: 'no' },
      { label: '当事人', value: 'party', link: company('party') },
      { label: '金额', value: 'amount', suffix: '元' },
    ],
  },
})

const rows = [
  { no: '1号', party: '杭州珩渡科技有限公司、宁波珩渡科技有限公司', amount: 0 },
  { no: '2号', party: ' ', amount: '300' },
]

describe('a list', () => {
  test.each([
    ['flat', { apiData: rows }, undefined],
    ['grouped', { apiData: { count: { cfCount: 12 }, list: [{ cfList: rows }] } }, 12],
    [
      'in the registration',
      { apiData: { count: { cfCount: '12' }, list: [{ gsxxInfo: { cfList: rows } }] } },
      12,
    ],
    ["in a person's record", { apiData: { list: [{ personInfo: { cfList: rows } }] } }, undefined],
    ['chosen by a filter', { apiData: { count: 12, listData: { cfList: rows } } }, 12],
    ["in the risk pages' form", { dataList: rows, totalCount: 12, apiData: [] }, 12],
  ])('reads rows that are %s, whole and page by page', (_, data, count) => {
    const operations = operationsOf(mount(Penalties))
    expect(operations.setApiData(reply(data))).toBe(count ?? 2)
    expect(operations.setApiPageData(reply(data))).toBe(2)
    expect(operations.setApiData(reply(data), 'sf')).toBe(count)
    expect(operations.getLoadedCount()).toBe(6)
    expect(operations.setApiPageData(reply({}))).toBe(0)
    operations.setApiData(reply(data))
    expect(operations.getLoadedCount()).toBe(2)
    operations.clearData()
    expect(operations.getLoadedCount()).toBe(0)
  })

  test('shows its number of records, one advert and "-" for what is blank', async () => {
    const view = mount(Penalties)
    expect(view.text()).toBe('')
    operationsOf(view).setApiPageData(reply({ apiData: rows, totalCount: 14 }))
    operationsOf(view).setApiPageData(reply({ apiData: rows, totalCount: 14 }))
    // What is below the first rows is drawn after them.
    await vi.waitFor(() => expect(view.findAll('.qh-list-item')).toHaveLength(4))
    expect(view.text()).toContain('共有14条处罚')
    expect(view.findAllComponents(QhAds)).toHaveLength(1)
    const cards = view.findAll('.qh-list-item')
    expect(cards[0]!.text()).toMatch(/金额-$/)
    expect(cards[1]!.text()).toMatch(/当事人-金额300元$/)
    expect(cards[1]!.find('a').exists()).toBe(false)
  })

  test.each([
    [5, '共有5条处罚'],
    [1, '共有2条处罚'],
  ])('without a total, %i records that were counted before may be too few', async (total, text) => {
    const view = mount(Penalties, { props: { total } })
    operationsOf(view).setApiPageData(reply({ apiData: rows }))
    await view.vm.$nextTick()
    expect(view.text()).toContain(text)
  })

  test('a link in a card opens the tapped company, the card its record', async () => {
    const view = mount(Penalties)
    operationsOf(view).setApiPageData(reply({ apiData: rows }))
    await view.vm.$nextTick()
    await view.findAll('a')[1]!.trigger('click')
    expect(view.emitted('createQuery')).toEqual([[{ name: '宁波珩渡科技有限公司', type: 'company' }]])
    expect(view.emitted('toDetail')).toBeUndefined()
    await view.get('.qh-list-item').trigger('click')
    expect(view.emitted('toDetail')).toEqual([[{ dataType: 'cf-detail', itemData: rows[0] }]])
    expect(view.emitted('createQuery')).toHaveLength(1)
  })

  test('a record that has to be fetched first is asked for once', async () => {
    let answer = (_: string) => {}
    const open = vi.fn(
      () =>
        new Promise<{ to: 'record'; dataType: string; itemData: unknown }>((resolve) => {
          answer = (itemData) => resolve({ to: 'record', dataType: 'x-detail', itemData })
        }),
    )
    const view = mount(
      defineDimensionList({
        title: '公告',
        apiName: 'x',
        open,
        card: { layout: 'cells', lines: [{ label: '标题', value: 'no' }] },
      }),
    )
    operationsOf(view).setApiPageData(reply({ apiData: rows }))
    await view.vm.$nextTick()
    await view.findAll('.qh-list-item')[0]!.trigger('click')
    await view.findAll('.qh-list-item')[1]!.trigger('click')
    answer('whole')
    await flushPromises()
    expect(open).toHaveBeenCalledOnce()
    expect(view.emitted('toDetail')).toEqual([[{ dataType: 'x-detail', itemData: 'whole' }]])
  })
})

describe('a card about a company or person', () => {
  const holder = (shaType: string, shaId: string, more = {}) => ({
    shaName: '栎汀',
    shaType,
    shaId,
    entCount: 3,
    ...more,
  })

  test.each([
    ['a person', holder('1', 'p1'), 'person'],
    ['a company', holder('2', 'c1'), 'company'],
    ['a person without a page', holder('1', 'e0'), ''],
    ['a holder that is no company of its own', holder('2', 'S8l8TMwr5GhUtxKAiE'), ''],
  ])('%s', async (_, row, opened) => {
    const { view } = await show('shareholder', { apiData: [row] })
    await view.get('.qh-list-item').trigger('click')
    expect(vi.mocked(navigatePersonMain).mock.calls).toEqual(
      opened === 'person' ? [[{ frId: 'p1', frName: '栎汀' }]] : [],
    )
    expect(view.emitted('createQuery')).toEqual(
      opened === 'company' ? [[{ name: '栎汀', type: 'company', businessId: 'c1' }]] : undefined,
    )
    expect(view.find('header button').exists()).toBe(Boolean(opened))
    expect(view.text().includes('关联企业')).toBe(row.shaType === '1')
  })

  test('a tap that misses the small sign of a help text opens nothing', async () => {
    const row = { controllerName: '栎汀', controllerId: 'c1', benefitRatio: '60%' }
    const { view } = await show('actualController', { apiData: [row] })
    const share = view.findAll('.qh-list-col').find((cell) => cell.text().startsWith('最终受益股份'))!
    await share.get('dt').trigger('click')
    expect(view.emitted('createQuery')).toBeUndefined()
    await share.get('dd').trigger('click')
    expect(view.emitted('createQuery')).toHaveLength(1)
  })

  test('a risk leads to its records, not to the party', async () => {
    pageStack.relaunch('/pages/index/index')
    const push = vi.spyOn(pageStack, 'push').mockReturnValue(undefined as never)
    const { view } = await show(
      'shareholder',
      { apiData: [holder('1', 'p1', { riskTags: ['被执行人'] })], entTypeId: '4530' },
      { orderNo: 'N1' },
    )
    expect(view.text()).toContain('合伙人类型')
    await view.get('.tags button').trigger('click')
    expect(push.mock.calls[0]![0]).toMatch(/middleware\/list\?.*personid=p1/)
    expect(navigatePersonMain).not.toHaveBeenCalled()
  })
})

describe('dimensions with rules of their own', () => {
  const pledge = { entityName: '杭州珩渡科技有限公司', stockName: '' }

  test.each([
    ['an unlisted company', { count: { ssxxCount: 0 } }, true],
    ['a listed company', { count: { ssxxCount: 5 } }, false],
    ['a company of which nothing is said', {}, false],
  ])('pledges name the pledgor of %s, in the record too', async (_, groups, isNamed) => {
    const { view } = await show('guQuanZhiYa', { apiData: { ...groups, list: [{ gqzyList: [pledge] }] } })
    expect(view.text().includes('质押人')).toBe(isNamed)
    await view.get('.qh-list-item').trigger('click')
    const [[{ dataType, itemData }]] = view.emitted('toDetail') as [[{ dataType: string; itemData: object }]]
    const record = mount((await loadDimension(detailComponents[dataType]))!)
    operationsOf(record).setApiData(itemData as never)
    await record.vm.$nextTick()
    expect(record.text().includes('质押人')).toBe(isNamed)
    expect(record.text()).not.toContain('股东名称')
  })

  test.each([
    ['有效', 'green'],
    ['无效', 'red'],
    ['— —', undefined],
    ['', undefined],
  ])('a registered pledge in the state "%s"', async (stkPawnStatus, tone) => {
    const { view } = await show('guQuanChuZhi', {
      apiData: { count: { gqczCount: 12 }, list: [{ gsxxInfo: { gqczList: [{ stkPawnStatus }] } }] },
    })
    expect(view.find('.mark').exists() ? view.get('.mark').classes() : undefined).toEqual(
      tone && expect.arrayContaining([tone]),
    )
  })

  const thaw = { thawDocNo: '-', thawDate: '-', thawComment: '-', thawAuth: '-' }
  test.each([
    ['guQuanDongJie', { apiData: [{ frostNo: '1号', ...thaw }] }, /^冻结文号冻结 1号.*冻结起止日期-$/],
    [
      'executed',
      { apiData: { list: [{ bzxrList: [{ status: '-', isRelateCourtDoc: '-' }] }] } },
      /失信状态无失信/,
    ],
    ['executedXX', { apiData: { list: [{ zxzList: [{ relateType: '-' }] }] } }, /^-案号/],
    ['guQuanZhiYa', { apiData: { list: [{ gqzyList: [{ stockName: '-' }] }] } }, /^股东名称-/],
  ])('a "-" says nothing and leads nowhere: %s', async (name, data, text) => {
    const { view } = await show(name, data)
    expect(view.text()).toMatch(text)
    expect(view.find('a').exists()).toBe(false)
  })

  test.each([
    ['punishmentXzcf', '行政处罚', 'punishmentXzcf'],
    ['shuiWuJu', '税务处罚', 'ssxxcf'],
    ['else', '行政处罚信息', 'hbcf'],
  ])('penalties by the source %s', async (dataType, title, key) => {
    const data = {
      apiData: { count: { [`${key}Count`]: 0 }, list: [{ [`${key}List`]: [{ decideNo: '1号' }] }] },
    }
    const { view, operations, received } = await show('xzcfOther', data, { dataType })
    expect([operations.getTitle(), operations.getExtractType()]).toEqual([title, `${key}List`])
    expect(received).toBe(0)
    expect(view.text().includes('处罚类型')).toBe(dataType === 'punishmentXzcf')
  })

  test.each([
    ['perDrfr', 'RYPOSFR'],
    ['perZwrz', 'RYPOSPER'],
    ['perDwtz', 'RYPOSSHA'],
  ])('a small shop states its capital in 元, and only other companies open: %s', async (name, key) => {
    const shop = { ENTNAME: '甲商店', ENTTYPE: '个体', REGCAP: 5000, REGCAPCUR: '人民币元' }
    const rows = [shop, { ENTNAME: '乙公司', REGCAP: '100.000000' }]
    const data = { apiData: { list: [{ personInfo: { [key]: rows } }] } }
    const { view } = await show(name, data, { entName: '甲商店' })
    expect(view.text()).toMatch(/注册资本5000 元人民币.*注册资本100 万元人民币/)
    expect(view.findAll('a').map((link) => link.text())).toEqual(['乙公司'])
  })

  test('only removed companies show when and why', async () => {
    const row = { inDate: '2024-01-01', outDate: '', ycState: 1 }
    const text = async (name: string, key: string) =>
      (await show(name, { apiData: { list: [{ gsxxInfo: { [key]: [row] } }] } })).view.text()
    expect(await text('jingYingYiChangGS', 'jyyclrList')).toMatch(/^列入.*列入原因-$/)
    expect(await text('jingYingYiChangGSHistory', 'jyyclsList')).toMatch(/^移出.*移出日期-.*移出原因-$/)
    expect(await text('businessSeriousOffense', 'yzwflrList')).toMatch(/^移出/)
  })

  test('the registration record takes its labels from the type of the company', async () => {
    const { view, received } = await show('basicInfo', {
      apiData: {
        ENTTYPE_id: '4530',
        historyName: '甲公司，乙公司,丙公司',
        personName: '杭州珩渡科技有限公司',
        personId: 'c1',
        personEntCount: 1,
        nicName: '制造业-机器人制造',
      },
    })
    expect(received).toBe(1)
    for (const text of [
      '执行事务合伙人',
      '出资额',
      '实缴出资-',
      '合伙期限',
      '甲公司\n乙公司\n丙公司',
      '所属行业机器人制造',
    ])
      expect(view.text()).toContain(text)
    expect(view.text()).not.toMatch(/关联企业|年报/)
    await view.get('button').trigger('click')
    expect(view.emitted('createQuery')).toEqual([[{ name: '杭州珩渡科技有限公司', type: 'company' }]])
    expect((await show('basicInfo', {})).received).toBe(0)
  })
})

describe('shapes that a table can ask for', () => {
  const card: Card = { layout: 'rows', lines: [{ label: '文号', value: 'no' }] }

  test.each([
    ['rows under a key of their own', { apiData: { list: [{ cfRows: rows }] } }, 2],
    ['one record in place of a list', { apiData: { list: [{ gsxxInfo: { cfRows: rows[0] } }] } }, 1],
    ['a sign for "none"', { apiData: { list: [{ cfRows: '-' }] } }, 0],
  ])('%s', (_, data, count) => {
    const dimension = defineDimensionList({
      title: '处罚',
      apiName: 'cf',
      extractType: '',
      rowsKey: 'cfRows',
      card,
    })
    const operations = operationsOf(mount(dimension))
    expect(operations.getQueryParams()).toEqual({ dataType: 'cf', extractType: '' })
    expect(operations.setApiPageData(reply(data))).toBe(count)
  })

  test('cards that open only where there is something to see, amounts of 0 and nothing drawn', async () => {
    const view = mount(
      defineDimensionList({
        title: '处罚',
        apiName: 'cf',
        open: 'cf-detail',
        canOpen: ({ no }) => no === '1号',
        card: {
          layout: 'rows',
          lines: [
            { label: '金额', value: 'amount', isAmount: true, suffix: '元' },
            { label: '当事人', value: 'party', draw: () => [] },
          ],
        },
      }),
    )
    operationsOf(view).setApiPageData(reply({ apiData: [rows[0], { no: '2号', party: {} }] }))
    await view.vm.$nextTick()
    const cards = view.findAll('.qh-list-item')
    expect(cards.map((one) => one.classes('is-link'))).toEqual([true, false])
    expect(cards.map((one) => one.text())).toEqual(['金额0元当事人-', '金额-当事人-'])
    await cards[1]!.trigger('click')
    expect(view.emitted('toDetail')).toBeUndefined()
  })

  test.each([
    ['金额', '元', 1234567.567, '1,234,567.57元'],
    ['金额', '万元', '12345.678901', '12,345.678901万元'],
    ['金额', '万元', '2000万元', '2,000万元'],
    ['金额', '元', '860万元（2024年度）', '860万元（2024年度）'],
    ['起拍价(元)', undefined, 1234.567, '1,234.57'],
    ['出资额', undefined, '1159.2 万人民币', '1159.2 万人民币'],
    ['金额', '元', '', '-'],
  ])('%s in %s: %s reads %s', async (label, suffix, value, shown) => {
    const view = mount(
      defineDimensionDetail({ title: '金额', sections: [{ lines: [{ label, suffix, value: 'amount' }] }] }),
    )
    operationsOf(view).setApiData({ amount: value })
    await view.vm.$nextTick()
    expect(view.get('dd').text()).toBe(shown)
  })

  test('a record that asks for the rest of itself, says when that failed, and folds', async () => {
    const load = vi
      .fn()
      .mockRejectedValueOnce(new Error('gone'))
      .mockResolvedValueOnce({ documents: [{ name: '判决书' }, { name: '裁定书' }], parties: '-' })
    const view = mount(
      defineDimensionDetail({
        title: ({ kind }) => `${kind ?? ''}详情`,
        load,
        sections: [
          { title: '基本信息', lines: [{ label: '类型', value: 'kind' }] },
          {
            title: '文书',
            fold: true,
            entries: {
              of: 'documents',
              lines: [{ label: '', value: 'name' }],
              open: (row) => ({ to: 'record', dataType: 'text', itemData: row.name }),
            },
          },
          { title: '当事人', entries: { of: 'parties', lines: [{ label: '', value: 'name' }] } },
        ],
      }),
    )
    operationsOf(view).setApiData({ kind: '公告' })
    await flushPromises()
    expect(operationsOf(view).getTitle()).toBe('公告详情')
    expect(view.text()).toContain('没有加载成功')
    await view.get('button').trigger('click')
    await flushPromises()
    expect(view.text()).toMatch(/类型公告.*文书.*判决书.*裁定书.*当事人无/)
    await view.findAll('.qh-list-item.is-link')[1]!.trigger('click')
    expect(view.emitted('toDetail')).toEqual([[{ dataType: 'text', itemData: '裁定书' }]])
  })

  test('a dimension that is one record', async () => {
    const view = mount(
      defineDimensionRecord({
        title: '上市信息',
        apiName: 'detail',
        extractType: 'ssxx',
        sections: [{ title: '证券信息', fold: true, lines: [{ label: '股票代码', value: 'code' }] }],
      }),
    )
    expect(operationsOf(view).setApiData(reply({}))).toBe(0)
    expect(view.text()).toBe('')
    expect(operationsOf(view).setApiData(reply({ apiData: { code: '600519' } }))).toBe(1)
    await view.vm.$nextTick()
    expect(view.text()).toMatch(/证券信息.*股票代码600519/)
  })
})

test('every file in a folder of views is one: what they share lies one folder deeper', async () => {
  const names = Object.keys(DimensionComponentRegistry)
  const views = await Promise.all(names.map(loadDimension))
  expect(names.filter((_, index) => !views[index])).toEqual([])
})
