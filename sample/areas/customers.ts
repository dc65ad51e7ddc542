import { calls } from '../../src/api'
import type { AdvanceSearchRow, DictTreeNode } from '../../src/api/customers'
import type { SearchCondition } from '../../src/api/search'
import type { Account } from '../accounts'
import { findCompanies, narrowed, wordsOf } from '../company-search'
import { findCustomers, type Description } from '../customer-search'
import { addExport } from '../exports'
import { inWan } from '../dimensions/registration'
import { forUsers, handlers, refuse } from '../handlers'
import { sendMail } from '../outbox'
import { pageOf } from '../paging'
import { perAccount } from '../per-account'
import { savedDescriptions } from '../saved-descriptions'
import { companies } from '../world'
import type { Company } from '../world/entities'
import { companyTypes } from '../world/kinds'
import { industries, industryPath, type Industry } from '../world/industries'
import { regions } from '../world/regions'

const withCounts = ({ code, name, children }: Industry): DictTreeNode => ({
  code,
  name,
  children: children.map(withCounts),
  count: companies.filter(({ industry }) => industryPath(industry).some((level) => level.code === code))
    .length,
})

const exportsPerDay = 5
const exportedRows = 20
const today = () => new Date().toDateString()

function keepAddress(account: Account, address: string) {
  account.exportEmails = [address, ...account.exportEmails.filter((email) => email !== address)]
}

interface ExportCondition extends Partial<SearchCondition> {
  entname?: string
}

function mailCompanies(address: string, condition: ExportCondition) {
  const rows = narrowed(findCompanies(wordsOf(condition.entname ?? '')), condition).slice(0, exportedRows)
  const lines = rows.map(({ name, creditCode }, index) => `${index + 1}. ${name} ${creditCode}`)
  sendMail(address, `导出数据：${condition.entname}`, lines.join('\n'))
}

/** The app has three columns for a tree. */
const withoutLowest = (nodes: DictTreeNode[] = [], levels = 3): DictTreeNode[] =>
  nodes.map(({ code, name, children }) => ({
    code,
    name,
    children: levels > 1 ? withoutLowest(children, levels - 1) : [],
  }))

const pagedRows = 100
const exportedCustomers = 500

const hidden = (phone: string) => `${phone.slice(0, -4)}****`
const hiddenEmail = (email: string) => email.replace(/^(..).*@.*(\.\w+)$/, '$1****@***$2')

const resultRow = (company: Company): AdvanceSearchRow => [
  company.id,
  company.name,
  company.phones.map(hidden).join('<br/>'),
  hiddenEmail(company.emails[0] ?? ''),
  company.representative?.name ?? '',
  company.status,
  inWan(company.capital, company.currency),
  companyTypes[company.type].name,
  company.founded,
  company.creditCode,
]

/** Descriptions whose results an account has exported. */
const exportedBy = perAccount(() => new Set<string>())

function exportCustomers(account: Account, address: string, description: string) {
  const exported = exportedBy(account)
  if (exported.has(description)) return { state: -13 }
  exported.add(description)
  const rows = findCustomers(JSON.parse(description || '{}') as Description).slice(0, exportedCustomers)
  const lines = rows.map(({ name, phones, emails }) => [name, ...phones, ...emails].join(' '))
  addExport(account, {
    kind: 'advance_search',
    name: `${rows.length}家企业`,
    fileType: 'xlsx',
    sendEmail: address,
  })
  if (address) {
    sendMail(address, `找客户：${rows.length}家企业`, lines.join('\n'))
    keepAddress(account, address)
  }
  return { state: 1 }
}

export const customers = handlers(calls.customers, {
  advanceSearchQueryMultiDic: () => withoutLowest(industries),
  getRegionCodeMultiLevel: () => regions,
  advanceSearchCompany({ aoData }) {
    const pairs = JSON.parse(aoData) as { name: string; value: string | number }[]
    const request = Object.fromEntries(pairs.map(({ name, value }) => [name, value]))
    const found = findCustomers(JSON.parse(String(request.cSearch_conditionData)) as Description)
    const size = Number(request.iDisplayLength)
    const pageNo = Number(request.iDisplayStart) / size + 1
    const shown = found.slice(0, pagedRows)
    return {
      exportCount: found.length,
      totalCount: shown.length,
      pageNo,
      flagLimit: '0',
      aaData: pageOf(shown, pageNo, size).map(resultRow),
    }
  },

  getFilterConditionList: forUsers((_, { account }) => savedDescriptions(account)),
  advanceSaveFilterCondition: forUsers(({ name, content }, { account }) => {
    const saved = savedDescriptions(account)
    const createTime = new Date(Date.now() + 8 * 3600_000).toISOString().slice(0, 19).replace('T', ' ')
    saved.unshift({ id: String(Date.now()), name, content, createTime })
  }),
  updateName: forUsers(({ id, name }, { account }) => {
    const template = savedDescriptions(account).find((one) => one.id === id)
    if (!template) return refuse('没有找到此模版')
    template.name = name
    return undefined
  }),
  deleteFilterCondition: forUsers(({ id }, { account }) => {
    const saved = savedDescriptions(account)
    const index = saved.findIndex((one) => one.id === id)
    if (index >= 0) saved.splice(index, 1)
  }),

  getRegionCodeMultiLevelSenior: () => regions,
  regionAndNicData: ({ type }) => withoutLowest(type === 'industry_code' ? industries : regions, 2),
  advanceSearchQueryMultiDicSenior: () => industries.map(withCounts),

  searchExportCount: (_, { account }) => ({
    maxdatacount: exportedCustomers,
    dayRemainCount: exportsPerDay - (account?.exportDays.filter((day) => day === today()).length ?? 0),
  }),
  searchExport: forUsers(({ sendEmail, selectConditionData, exportCountInfo }, { account }) => {
    if (exportCountInfo !== undefined) return exportCustomers(account, sendEmail, selectConditionData)
    if (!sendEmail?.includes('@')) return refuse('请输入正确的邮箱')
    if (account.exportDays.filter((day) => day === today()).length >= exportsPerDay) return { state: 0 }
    mailCompanies(sendEmail, JSON.parse(selectConditionData || '{}') as ExportCondition)
    const { entname = '' } = JSON.parse(selectConditionData || '{}') as ExportCondition
    addExport(account, { kind: 'senior_search', name: entname, fileType: 'xlsx', sendEmail })
    account.exportDays.push(today())
    keepAddress(account, sendEmail)
    return { state: 1 }
  }),
  /** The search page asks this for guests as well. */
  getExportEmailList: (_, { account }) => account?.exportEmails ?? [],
})
