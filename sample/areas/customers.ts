import { calls } from '../../src/api'
import type { DictTreeNode } from '../../src/api/customers'
import type { SearchCondition } from '../../src/api/search'
import { findCompanies, narrowed, wordsOf } from '../company-search'
import { forUsers, handlers, refuse } from '../handlers'
import { sendMail } from '../outbox'
import { companies } from '../world'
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

interface ExportCondition extends Partial<SearchCondition> {
  entname?: string
}

function mailCompanies(address: string, condition: ExportCondition) {
  const rows = narrowed(findCompanies(wordsOf(condition.entname ?? '')), condition).slice(0, exportedRows)
  const lines = rows.map(({ name, creditCode }, index) => `${index + 1}. ${name} ${creditCode}`)
  sendMail(address, `导出数据：${condition.entname}`, lines.join('\n'))
}

export const customers = handlers(calls.customers, {
  getRegionCodeMultiLevelSenior: () => regions,
  advanceSearchQueryMultiDicSenior: () => industries.map(withCounts),

  searchExportCount: (_, { account }) => ({
    dayRemainCount: exportsPerDay - (account?.exportDays.filter((day) => day === today()).length ?? 0),
  }),
  searchExport: forUsers(({ sendEmail, selectConditionData }, { account }) => {
    if (!sendEmail?.includes('@')) return refuse('请输入正确的邮箱')
    if (account.exportDays.filter((day) => day === today()).length >= exportsPerDay) return { state: 0 }
    mailCompanies(sendEmail, JSON.parse(selectConditionData || '{}') as ExportCondition)
    account.exportDays.push(today())
    account.exportEmails = [sendEmail, ...account.exportEmails.filter((email) => email !== sendEmail)]
    return { state: 1 }
  }),
  /** The search page asks this for guests as well. */
  getExportEmailList: (_, { account }) => account?.exportEmails ?? [],
})
