import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import { pageStack } from '@/platform/page-stack'
import court from './court'
import dishonesty from './dishonesty'
import Judgement from './judgementDetail.vue'
import limitConsumerDetail from './limitConsumerDetail'
import JudicialCase from './sfajDetail.vue'
import JudgementOfList from './sfJudgementDetail.vue'

test('an announcement names all parties, also those of whom only an id or a mark says that they are companies', async () => {
  const names = ['浙江珩渡供应链管理有限公司', '祎篱软件（成都）有限公司', '中国银行', '张三']
  const roleList = names.map((entityName) => ({
    entityName,
    entityId: entityName === '中国银行' ? 'E1' : undefined,
  }))
  const view = mount(court)
  const apiData = [{ roleGroupList: [{ standPointCn: '被告', roleList }] }]
  view.vm.$.exposed!.setApiPageData({ code: 20000, data: { apiData } })
  await flushPromises()
  const parties = view.findAll('dd')[1]!
  expect(parties.text()).toBe(`被告：${names.join('、')}`)
  expect(parties.classes()).not.toContain('is-cut')
  expect(parties.findAll('a').map((link) => link.text())).toEqual(names.slice(0, 3))
})

test.each([
  ['sxrsxzList', 'judicialRisK-dishonestyDetail'],
  ['sxrlsList', 'judicialRisK-dishonestyDetail-history'],
])('an entry of %s opens as what it is', async (extractTypeList, dataType) => {
  const view = mount(dishonesty, { props: { extractTypeList } })
  const row = { entityName: '甲公司' }
  view.vm.$.exposed!.setApiPageData({
    code: 20000,
    data: { apiData: { list: [{ [extractTypeList]: [row] }] } },
  })
  await flushPromises()
  await view.get('.qh-list-item').trigger('click')
  await flushPromises()
  expect(view.emitted('toDetail')).toEqual([[{ dataType, itemData: row }]])
})

test.each([
  ['a person', '33011019800101124X', '3301101980****124X'],
  ['a company', '91330110MA2B3C4D5E', '91330110MA2B3C4D5E'],
  ['a company whose code has no letters', '913301007384050123', '913301007384050123'],
  ['a company of 奉贤, whose code goes on like a year', '913101207384050123', '913101207384050123'],
])('a court limits %s', async (_, entityId, shown) => {
  const view = mount(limitConsumerDetail)
  view.vm.$.exposed!.setApiData({ entityId })
  await flushPromises()
  expect(view.text()).toContain(`证件号码${shown}申请人`)
})

test('a party of a judgement whose role nobody names stands by itself', async () => {
  const roleList = [
    { roleName: '原告', entityName: '张三' },
    { roleName: '-', entityName: '李四' },
  ]
  vi.spyOn($api, 'searchCompanyItem').mockResolvedValue({ code: 20000, data: { apiData: { roleList } } })
  const view = mount(Judgement)
  view.vm.setApiData({ docId: 'D1' })
  await flushPromises()
  expect(view.text()).toContain('角色信息原告：张三李四金额信息')
})

test.each([
  ['the list says', { standPoint: '被告', winLosse: '部分败诉' }, '案件身份：被告胜败诉 (供参考)：部分败诉'],
  ['the document says where the list is silent', { winLosse: '-' }, '案件身份：上诉人胜败诉 (供参考)：败诉'],
])('a judgement ended as %s', async (_, record, text) => {
  const baseInfo = { standPoint: '上诉人', winLosse: '败诉' }
  vi.spyOn($api, 'searchCompanyItem').mockResolvedValue({ code: 20000, data: { apiData: { baseInfo } } })
  const view = mount(JudgementOfList)
  view.vm.setApiData({ docId: 'D1', ...record })
  await flushPromises()
  expect(view.text()).toContain(text)
})

test('a case whose proceedings are missing has failed to load; without an id nothing is asked', async () => {
  pageStack.relaunch('/pages/index/index')
  const ask = vi.spyOn($api, 'getSfajDetail').mockResolvedValue({ code: 20000, data: { case_title: '纠纷' } })
  const view = mount(JudicialCase, { props: { orderNo: 'N1' } })
  for (const [record, asked] of [
    [{}, 0],
    [{ queryVid: 'V1' }, 1],
  ] as const) {
    view.vm.$.exposed!.setApiData(record)
    await flushPromises()
    expect(view.text()).toContain('没有加载成功')
    expect(ask).toHaveBeenCalledTimes(asked)
  }
})

test('a document of a case opens, but not over the page to which the user went back', async () => {
  pageStack.relaunch('/pages/index/index')
  pageStack.push('/pages/query/company/module/detail')
  const case_flows = [{ vid: 'V1', process_data: [{ id: '1', dataDim: 'xjpg', dataDimCn: '询价评估' }] }]
  vi.spyOn($api, 'getSfajDetail').mockResolvedValue({ code: 20000, data: { case_flows } })
  vi.spyOn($api, 'getSfajDataDim').mockResolvedValue({ code: 20000, data: { pdfUrl: '/a.pdf' } })
  const view = mount(JudicialCase, { props: { orderNo: 'N1' } })
  view.vm.$.exposed!.setApiData({ queryVid: 'V1' })
  await flushPromises()
  const openDocument = () => view.get('.opener').trigger('click')

  await openDocument()
  await flushPromises()
  expect(pageStack.top()!.route).toBe('pages/tools/webviewPdf')
  pageStack.back()
  await openDocument()
  pageStack.back()
  await flushPromises()
  expect(pageStack.top()!.route).toBe('pages/index/index')
})
