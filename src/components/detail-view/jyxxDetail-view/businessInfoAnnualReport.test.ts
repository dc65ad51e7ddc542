import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { $api } from '@/common/request'
import { externalOpener } from '@/platform/external-opener'
import PeriodMenu from '../period-menu.vue'
import AnnualReport from './businessInfoAnnualReport.vue'
import SingleReport from './businessInfoAnnualReportDetail.vue'

const years = ['2023', '2022', '2021'].map((arCheYear) => ({ arCheYear }))

/** Reports that are asked for wait here until they are answered. */
function holdReports() {
  const answers = new Map<string, (apiData?: unknown) => void>()
  vi.spyOn($api, 'searchCompany').mockImplementation(
    (request) =>
      new Promise((resolve) =>
        answers.set(request.arCheYear!, (apiData) => resolve({ code: 20000, data: { apiData } } as never)),
      ),
  )
  return async (year: string, apiData?: unknown) => {
    answers.get(year)!(apiData)
    await flushPromises()
  }
}

async function show(gridItem = {}) {
  const view = mount(AnnualReport, { props: { orderNo: 'N1' }, attachTo: document.body })
  const received = view.vm.setApiData({ code: 20000, data: { apiData: years, gridItem } })
  await flushPromises()
  const pick = (year: string) =>
    view.getComponent(PeriodMenu).vm.$emit(
      'update:modelValue',
      years.findIndex(({ arCheYear }) => arCheYear === year),
    )
  return { view, received, pick }
}

const company = (entname: string, more = {}) => [{ type: '1', entname, ...more }]

test('the year that was asked for is shown first, and the last of two quick choices wins', async () => {
  const answer = holdReports()
  const { view, received, pick } = await show({ currentYear: '2021' })
  expect(received).toBe(3)
  await answer('2021', company('甲'))
  expect(view.text()).toMatch(/^2021年度报告.*企业名称甲/s)
  pick('2022')
  pick('2023')
  await answer('2023', company('丙'))
  await answer('2022', company('乙'))
  expect(view.get('.drop-title').text()).toBe('2023年度报告')
  expect(view.text()).toContain('企业名称丙')
})

test('a year without a report is a failure that can be tried again', async () => {
  const answer = holdReports()
  const { view } = await show()
  await answer('2023')
  expect(view.text()).toContain('没有加载成功')
  await view.get('.blank-view button').trigger('click')
  await answer('2023', company('甲'))
  expect(view.text()).toContain('企业名称甲')
})

test('an individual business has sections of its own', async () => {
  const answer = holdReports()
  const { view } = await show()
  await answer('2023', [{ type: '2', entname: '甲', assetsInfo: { assgro: '3万元' }, wzxxList: null }])
  expect(view.findAll('[role=tab]').map((tab) => tab.text())).toEqual([
    '基本信息',
    '资产状况信息',
    '社会保险信息',
    '网站信息',
  ])
  expect(view.text()).toMatch(/资产总额3万元.*网站信息\(0\)无$/s)
})

test('an investment opens wherever it is tapped, one without an id nowhere', async () => {
  const answer = holdReports()
  const { view } = await show()
  const row = { entName: '乙有限公司', regNo: '330100000012345' }
  await answer('2023', company('甲', { tzxxList: [{ ...row, entId: 'c2' }, row] }))
  for (const number of view.findAll('dd').filter((value) => value.text() === row.regNo))
    await number.trigger('click')
  expect(view.emitted('createQuery')).toEqual([[{ name: row.entName, type: 'company', businessId: 'c2' }]])
})

test.each([
  ['www.example.com', 'http://www.example.com'],
  ['www.example.com:8080/a', 'http://www.example.com:8080/a'],
  ['https://example.com', 'https://example.com'],
  ['javascript:alert(1)', undefined],
  ['file:///etc/passwd', undefined],
  ['-', undefined],
  ['', undefined],
])('the site "%s" opens as %s', async (domain, address) => {
  const open = vi.spyOn(externalOpener, 'open').mockReturnValue(undefined as never)
  const answer = holdReports()
  const { view } = await show()
  await answer('2023', company('甲', { wzxxList: [{ webSitName: '官网', domain }] }))
  const link = view.find('.figure-row a')
  if (link.exists()) await link.trigger('click')
  expect(open.mock.calls).toEqual(address ? [[address]] : [])
})

test('a single report says which figures the company keeps to itself', async () => {
  const view = mount(SingleReport)
  view.vm.setApiData({ shbxxx: { so110: '-', so210: '0' } })
  await view.vm.$nextTick()
  expect(view.text()).toContain('养老保险参保人数企业选择不公示失业保险参保人数0职工')
})
