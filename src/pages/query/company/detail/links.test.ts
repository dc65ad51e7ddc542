/*
 * Follows taps on a company's page to the page they open. `company` feeds `useCompanyLinks` with
 * plain refs in place of the real page, and the tests then read route and query from the top of
 * `pageStack`. Before each test the stack goes back to the index page and a user is logged in, so
 * a test for guests has to clear the store itself. Timers are fake, and taps that go on later need
 * them run by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ref, shallowRef } from 'vue'
import { countsOf } from '#sample/dimensions'
import { companies } from '#sample/world'
import { storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { run } from '@/hooks/auth'
import { localStore } from '@/platform/local-store'
import { PageQuery } from '@/platform/page-address'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import type { ModuleListParams } from '../module/list-hooks'
import { companyDetail } from './company-detail'
import type { CompanyPage } from './company-page'
import { countedSections } from './grid-counts'
import { useCompanyLinks } from './links'

/** Cells whose records the pages of the risk dimensions show; all others have the plain list. */
const riskCells = `beneficiary companyIndustryCommerceChange zxz dishonesty xzgxfxz zb caseSfxz stockImpawnNow
  riskMort landMortgagor dataCaseSeriousBreakLaw dataCaseAbnormity appAndMiniprogram ls zbls dishonestyHistory
  xzgxfls yzwfls jyycls riskMortHistory landMortgagorHistory stockImpawnHistory caseSfxzHistory`.split(/\s+/)

/** Every count of a company. */
const allCounts = new Proxy<Record<string, number>>({}, { get: () => 2 })
/**
 * As each key counts 2, `ssxxBasicCount` does too, and the group of listed companies is among the
 * cells.
 */
const cells = countedSections(allCounts).flatMap(({ list }) => list)
const cellOf = (name: string) => cells.find(({ code }) => code === name)!

/**
 * The name is full of characters that have a meaning in an address, so a page that reads it back
 * unchanged proves that it was encoded. `personType` "2" makes `frDetail` open a person.
 */
const record = {
  entName: 'A&B=C?D#E%F+G',
  entid: 'c1',
  frName: '岑砚舟',
  personid: 'p1',
  personType: '2',
  yrEnpNumYear: '2024',
}

/**
 * Holds just the four refs that `useCompanyLinks` takes from the page, hence the cast. Cells and
 * tabs get the same counts.
 */
function company(values = {}, counts = allCounts) {
  const page = {
    orderNo: ref('N1'),
    resData: shallowRef(companyDetail({ ...record, ...values })),
    counts: shallowRef(counts),
    sections: shallowRef(countedSections(counts)),
  }
  return useCompanyLinks(page as unknown as CompanyPage)
}

/**
 * Leaves out the index page that `beforeEach` puts at the bottom, so an empty list means that a
 * tap opened nothing.
 */
const opened = () => pageStack.pages().slice(1)
const route = () => opened().at(-1)?.route
const query = () => new PageQuery(opened().at(-1)!.options)

const login = () => storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })

beforeEach(() => {
  vi.useFakeTimers()
  // Clearing the store also ends the login, so it has to come before `login()`.
  localStore.clear()
  login()
  prompts.toast = undefined
  pageStack.relaunch('/pages/index/index')
})
afterEach(() => void vi.useRealTimers())

test('the sample backend counts what every cell counts', () => {
  const counts = countsOf(companies[0]!)
  const unknown = new Set<string>()
  // Passes known counts on and notes the keys that the sample lacks. The empty key is let through,
  // as `countOf` falls back to it for cells without a history count.
  const noteUnknown = (_: unknown, key: string) => counts[key] ?? void (key && unknown.add(key))
  countedSections(new Proxy<Record<string, number>>({}, { get: noteUnknown }))
  expect(
    [...unknown],
    'a row of src/common/dimensions is named like its extractType, or has a countKey',
  ).toEqual([])
})

// The next test walks the cells, so a code in `riskCells` that has no cell would go unnoticed
// there.
test('every risk dimension is a cell', () => {
  const codes = cells.map(({ code }) => code)
  expect(riskCells.filter((code) => !codes.includes(code))).toEqual([])
})

test.each(cells.map((cell) => [cell.code, cell] as const))('%s opens its list', (code, cell) => {
  company().clickGridItem(cell)
  expect(opened()).toHaveLength(1)
  if (riskCells.includes(code)) {
    expect(route()).toBe('pages/query/company/middleware/list')
    expect(query().typed()).toMatchObject({
      dataType: code,
      entid: 'c1',
      orderNo: 'N1',
      entName: record.entName,
    })
    return
  }
  expect(route()).toBe('pages/query/company/module/list')
  const params = query().json<ModuleListParams>('params')!
  // A badge of 2 arrives as `totalCount`. The apps would have 2 + 2 = 4, but they are a risk
  // dimension and have returned above.
  expect(params).toMatchObject({ orderNo: 'N1', dataType: code, entName: record.entName, totalCount: 2 })
  // The tab opened first is the one with the cell's own code. A cell without tabs has neither tabs
  // nor `current`, and both sides are undefined.
  expect(params.gridItem.tabs?.[params.gridItem.current!]?.dataType).toBe(cell.tabs && code)
})

test('the apps take the counts of their tabs along', () => {
  company({}, { propertyAppCount: 3 }).clickGridItem(cellOf('appAndMiniprogram'))
  expect(query().typed()).toMatchObject({ propertyAppCount: '3' })
})

// Eleven cells have past records, and each tap adds a page. The shareholders' tap then opens their
// history on the third tab, index 2, with the year that came in as `yrEnpNumYear`.
test('past records open from the pill of the current ones', () => {
  const { clickGridItemHistory } = company()
  for (const cell of cells.filter(({ historyCode }) => historyCode)) clickGridItemHistory(cell)
  expect(opened()).toHaveLength(11)
  clickGridItemHistory(cellOf('shareHolder'))
  expect(query().json<ModuleListParams>('params')).toMatchObject({
    dataType: 'shareHolderHistory',
    gridItem: { current: 2, qynbShareHolderYear: '2024' },
  })
})

// A tag may be a text or a dimension's code, as `companyExecutive` shows. One that belongs to no
// dimension opens nothing.
test.each([
  ['被执行人', 'middleware/list'],
  ['历史限高', 'middleware/list'],
  ['司法案件', 'module/list'],
  ['主要人员', 'module/list'],
  ['companyExecutive', 'module/list'],
  ['高新技术企业', undefined],
])('the tag %s leads to %s', (tag, page) => {
  company().clickTag(tag)
  expect(route()).toBe(page && `pages/query/company/${page}`)
})

test('a cell without records says so', () => {
  company({}, {}).clickGridItem({ ...cells[0]!, badge: 0 })
  expect([prompts.toast?.title, opened().length]).toEqual(['无数据', 0])
})

// The pages of the risk dimensions ask by the company's id, so without it even `zxz` falls back to
// the list that asks by the order.
test('without its id a company has the plain list of each dimension', () => {
  const { clickGridItem, clickTag } = company({ entid: undefined })
  clickGridItem(cellOf('zxz'))
  clickTag('被执行人')
  expect(opened().map(({ route }) => route)).toEqual(Array(2).fill('pages/query/company/module/list'))
})

test('a guest logs in and the tap goes on once', () => {
  localStore.clear()
  company().clickGridItem(cells[0]!)
  expect(opened().map(({ route }) => route)).toEqual(['pages/user/login/login'])
  login()
  pageStack.back()
  run()
  vi.runAllTimers()
  // A second run must not repeat the tap, or the list would be on the stack twice.
  run()
  vi.runAllTimers()
  expect(opened().map(({ route }) => route)).toEqual(['pages/query/company/module/list'])
})

test('names open companies and persons that have a page', async () => {
  const reply = { code: 20000, data: { state: 0, orderNo: 'N2' } }
  const openCompany = vi.spyOn($api, 'searchCompanyCreateFullName').mockResolvedValue(reply)
  const openPerson = vi.spyOn($api, 'searchCompanyCreate').mockResolvedValue(reply)
  const { frDetail, dgDetail } = company()
  // None of these may ask for a page: two ids that lead nowhere, once for a company and twice for
  // a person, and a kind of share whose id would do.
  dgDetail('珩渡有限公司', 'S8l8TMwr5GhUtxKAiE', '2')
  dgDetail('社会公众股', 'c2', '2')
  dgDetail('钱二宝', 'e0', '1')
  company({ personid: 'e0' }).frDetail()
  expect([openCompany.mock.calls.length, openPerson.mock.calls.length]).toEqual([0, 0])

  dgDetail('珩渡有限公司', 'c2', '2')
  // The second tap comes before the first is answered and must not create another query.
  dgDetail('珩渡有限公司', 'c2', '2')
  await vi.runAllTimersAsync()
  expect(openCompany).toHaveBeenCalledOnce()
  expect(openCompany.mock.calls[0]![0]).toMatchObject({
    name: '珩渡有限公司',
    businessId: 'c2',
    sourceOrderNo: 'N1',
  })
  frDetail()
  await vi.runAllTimersAsync()
  expect(openPerson.mock.calls[0]![0]).toMatchObject({ name: '岑砚舟', businessId: 'p1', keyType: 'per' })
})
