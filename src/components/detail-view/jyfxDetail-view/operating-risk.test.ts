import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { describe, expect, test, vi } from 'vitest'
import { $api, RequestError } from '@/common/request'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import type { DetailOperations } from '../dimension-detail'
import type { DimensionOperations } from '../dimension-list'
import { loadDimension } from '../tables'

const operationsOf = (view: VueWrapper) => view.vm.$.exposed as DimensionOperations & DetailOperations

const place = async (name: string) =>
  mount((await loadDimension(name))!, { props: { orderNo: 'N1', entName: '甲&乙公司' } })

async function list(name: string, ...rows: object[]) {
  const view = await place(name)
  operationsOf(view).setApiData({ code: 20000, data: { apiData: rows } })
  await view.vm.$nextTick()
  return view
}

async function show(name: string, record: object) {
  const view = await place(name)
  operationsOf(view).setApiData(record as never)
  await flushPromises()
  return view
}

test.each([
  ['18 digits', '330110198001011242', '岑砚舟、女、330110198001011242'],
  ['15 digits', '330110800101123', '岑砚舟、男、330110800101123'],
  ['a number that hides the digit', '3301101980010112**', '岑砚舟、3301101980010112**'],
  ['another document', 'E1234', '岑砚舟、E1234'],
  ['none', null, '岑砚舟'],
])('who is responsible for a tax violation, by the number: %s', async (_, cardNo, text) => {
  const view = await list('majorTaxIllegal', { frName: '岑砚舟', cardNo }, { evalReason: '偷税' })
  const [named, unnamed] = view.findAll('.qh-list-item')
  expect(named!.text()).toContain(`概要信息${text}负有直接责任的财务负责人概要信息-`)
  expect(unnamed!.text()).not.toContain('概要信息')
})

test('overdue bills are read from their own record', async () => {
  const view = await place('piaoJuYuQi')
  const gsxxInfo = { pjyqInfo: { entName: '甲公司' }, jyzxInfo: { entName: '乙公司' } }
  const received = operationsOf(view).setApiPageData({
    code: 20000,
    data: { apiData: { list: [{ gsxxInfo }] } },
  })
  await view.vm.$nextTick()
  expect([received, view.text()]).toEqual([1, expect.stringContaining('企业名称甲公司')])
})

test('a chattel mortgage has the parts that say anything', async () => {
  const view = await show('dongChanDiYaDetail', {
    mabRegNo: '1号',
    dyqrxx: { mabPerDom: '杭州市' },
    bdbzzqxx: { debtEDate: '2027-03-18' },
    dywxxList: [{ mabPawnName: '机床' }, { mabPawnName: '货架' }],
    bgxx: null,
    zxxx: { mabCanDate: '', mabCanRes: ' ' },
  })
  expect(view.findAll('h2').map((title) => title.text())).toEqual([
    '动产抵押登记信息',
    '抵押权人信息',
    '被担保主债权信息',
    '抵押物信息1',
    '抵押物信息2',
  ])
  expect(view.text()).toContain('抵押权人名称-')
  expect(view.text()).toContain('- 至 2027-03-18')
})

describe('a deregistration is fetched by a tap', () => {
  test.each([
    ['and opened', { easyCancelObjectionsList: [{ objOrg: '丙公司' }, { objOrg: '丁公司' }] }],
    ['and stays closed without a record', null],
  ])('%s', async (_, record) => {
    const fetch = vi
      .spyOn($api, 'queryRiskDetailV2')
      .mockResolvedValue({ code: 20000, data: record } as never)
    const view = await list('jianYiZhuXiao', { id: 'r1', dateFrom: '2024-05-06' })
    expect(view.text()).toContain('2024-05-06 至 -')
    await view.get('.qh-list-item').trigger('click')
    await flushPromises()
    expect(fetch).toHaveBeenCalledWith({ orderNo: 'N1', extractType: 'cancelEasy', id: 'r1' })
    expect(view.emitted('toDetail')).toEqual(
      record ? [[{ dataType: 'jianYiZhuXiao-detail', itemData: record }]] : undefined,
    )
    if (!record) expect(prompts.toast?.title).toBe('查询失败，请稍后再试')
    const blocks = (await show('jianYiZhuXiaoDetail', record ?? {})).findAll('h2')
    expect(blocks).toHaveLength(record ? 4 : 2)
  })
})

describe('bankruptcies', () => {
  test('lead to the case, the first of each party, the documents and the notice', async () => {
    const push = vi.spyOn(pageStack, 'push').mockImplementation(() => {})
    const view = await list(
      'poChanChongZhong',
      {
        id: 'b1',
        caseCode: '（2024）浙01破1号',
        caseUniqueId: 'c1',
        applicantList: [{ entityName: '丙公司' }, { entityName: '丁公司' }],
        respondentList: '-',
        pdfUrl: 'https://court.example.com/1.pdf',
      },
      { id: 'b2', caseCode: '（2024）浙01破2号', caseUniqueId: '-', applicantList: [], pdfUrl: '' },
    )
    const [first, second] = view.findAll('.qh-list-item')
    expect(first!.findAll('a').map((link) => link.text())).toEqual([
      '（2024）浙01破1号',
      '丙公司',
      '查看详情',
    ])
    expect(second!.findAll('a').map((link) => link.text())).toEqual(['查看详情'])
    for (const link of first!.findAll('a')) await link.trigger('click')
    expect(view.emitted('toCaseDetail')).toEqual([[{ caseUniqueId: 'c1' }]])
    expect(view.emitted('createQuery')).toEqual([[{ name: '丙公司', type: 'company' }]])
    expect(view.emitted('toDetail')).toEqual([
      [{ dataType: 'poChanChongZhong-Related', itemData: { id: 'b1' } }],
    ])
    expect(push).not.toHaveBeenCalled()
    await second!.trigger('click')
    await first!.trigger('click')
    await flushPromises()
    expect(push.mock.calls).toEqual([[expect.stringContaining('webviewPdf')]])
  })

  test('have documents by kind, whose text is no markup', async () => {
    const fetch = vi.spyOn($api, 'searchRelateCourtDocPccz')
    const reply = (apiData: unknown) =>
      fetch.mockResolvedValueOnce({ code: 20000, data: { apiData } } as never)
    reply([{ docType: '公告', pcczRcdItemList: [{ id: 'd1', docType: '公告', title: '债权申报公告' }] }])
    const documents = await show('poChanChongZhongRelated', { id: 'b1' })
    expect(documents.text()).toContain('公告(1)')
    await documents.get('.qh-list-item.is-link').trigger('click')
    const itemData = { id: 'd1', docType: '公告' }
    expect(documents.emitted('toDetail')).toEqual([
      [{ dataType: 'poChanChongZhong-Related-content', itemData }],
    ])
    reply({ docType: '公告', content: '特此<>公告\n  <b>法院</b>' })
    const text = await show('poChanChongZhongRelatedContent', itemData)
    expect(operationsOf(text).getTitle()).toBe('公告详情')
    expect(text.text()).toContain('特此公告\n  <b>法院</b>')
    expect(fetch.mock.calls).toEqual([
      [{ orderNo: 'N1', id: 'b1', queryType: '1' }],
      [{ orderNo: 'N1', ...itemData, queryType: '2' }],
    ])
  })

  test('without documents say so, but not when the documents failed', async () => {
    const fetch = vi.spyOn($api, 'searchRelateCourtDocPccz')
    fetch.mockResolvedValueOnce({ code: 20000, data: { apiData: [] } } as never)
    expect((await show('poChanChongZhongRelated', { id: 'b1' })).text()).toBe('未查询到相关数据')
    fetch.mockRejectedValueOnce(new RequestError('900', '服务忙'))
    expect((await show('poChanChongZhongRelated', { id: 'b1' })).text()).toContain('没有加载成功')
    expect(prompts.toast?.title).toBe('查询失败：服务忙')
  })
})

describe('property that a search found', () => {
  const record = { landAddress: '望川路&88号', assessAmt: 100 }

  test.each([
    ['tuDiDiYaFilter', 'tddyList', '/pages/query/company/jyfxDetail/jyfxDetailTuDiDiYaInfo', undefined],
    [
      'tuDiZhuanRangFilter',
      'tdzrList',
      '/pages/query/company/jyfxDetail/jyfxDetailTuDiZhuanRangInfo',
      undefined,
    ],
    ['tuDiChuRangChengJiaoFilter', 'tdcrcjgsList', undefined, 'tuDiChuRangChengJiao-Detail'],
    ['tuDiChuRangJieGuoFilter', 'tdcrjggsList', undefined, 'tuDiChuRangJieGuo-Detail'],
    ['dongChanDiYaFilter', 'dcdyList', undefined, undefined],
  ])('%s opens its record', async (name, key, page, dataType) => {
    const push = vi.spyOn(pageStack, 'push').mockImplementation(() => {})
    const view = await place(name)
    const apiData = { count: 1, amount: 100, listData: { [key]: [record] } }
    operationsOf(view).setApiData({ code: 20000, data: { apiData } })
    await view.vm.$nextTick()
    await view.get('.qh-list-item').trigger('click')
    await flushPromises()
    const [opened] = push.mock.calls
    expect(opened?.[0].split('?')[0]).toBe(page)
    if (opened) expect(opened[0]).toContain(`item=${encodeURIComponent(JSON.stringify(record))}`)
    expect(view.emitted('toDetail')).toEqual(dataType && [[{ dataType, itemData: record }]])
  })
})
