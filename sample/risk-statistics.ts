import type { RiskLevel, RiskStatItem, RiskTrendRow } from '../src/api/risk-scan'
import { riskCount } from './risk-records'
import type { Company } from './world/entities'
import { findCompany } from './world/links'
import { Random, today } from './world/random'

/** Kinds of risk: name, level and the code under which they are asked for. */
const kinds: Record<string, [name: string, tag: RiskLevel, detailType: string][]> = {
  司法风险: [
    ['失信被执行人', 'danger', 'dishonesty_execute'],
    ['限制高消费', 'danger', 'limit_consume_execute'],
    ['被执行人', 'danger', 'executed_execute'],
    ['终本案件', 'danger', 'executed_end'],
    ['历史被执行人', 'warn', 'executed_history'],
    ['裁判文书（执行被告）', 'warn', 'judgement_execute'],
    ['法院公告（执行公告）', 'warn', 'court_execute'],
    ['开庭公告（被告）', 'warn', 'courtNotice_defendant'],
    ['开庭公告（原告）', 'watch', 'courtNotice_accuser'],
    ['法院公告（其他）', 'watch', 'court_other'],
    ['裁判文书（其他）', 'watch', 'judgement_other'],
    ['审判流程', 'watch', 'trial_producer_total'],
  ],
  行政负面: [
    ['重大税收违法', 'danger', 'tax_black_majorIllegal'],
    ['信用中国处罚', 'danger', 'admin_punishment_creditInfo'],
    ['环保处罚', 'warn', 'admin_punishment_envProtect'],
    ['海关处罚', 'warn', 'admin_punishment_custom'],
    ['欠税公告', 'warn', 'tax_black_owingTax'],
    ['税务非正常户', 'warn', 'tax_black_unNormal'],
  ],
  土地信息: [
    ['土地抵押', 'warn', 'land_mortgagor'],
    ['土地转让', 'watch', 'land_transfer'],
    ['土地出让结果公示', 'watch', 'land_transferResultPublicity'],
  ],
}

/** The share of all records that falls into each period. */
const shares: Record<string, number> = { '1': 1, '2': 0.4, '3': 0.2 }

export const riskCountIn = (company: Company, detailType: string, period: string) =>
  Math.round(riskCount(company, detailType) * (shares[period] ?? 1))

function statisticsOf(company: Company | undefined, period: string): RiskStatItem[] {
  return Object.entries(kinds).flatMap(([catalog, rows]) =>
    rows.map(([name, tag, detailType]) => ({
      catalog,
      name,
      tag,
      detailType,
      count: company ? riskCountIn(company, detailType, period) : 0,
    })),
  )
}

export const riskStatistics = (entName: string, period: string) => statisticsOf(findCompany(entName), period)

/** Five years, or the months of one year or of half a year. */
const steps: Record<string, [count: number, months: number]> = { '1': [5, 12], '2': [12, 1], '3': [6, 1] }

function monthsAgo(months: number) {
  const date = new Date(`${today.slice(0, 7)}-01`)
  date.setUTCMonth(date.getUTCMonth() - months)
  return date.toISOString().slice(0, 10)
}

export function riskTrend(entName: string, period: string): RiskTrendRow[] {
  const [count, months] = steps[period] ?? steps['1']!
  const all = statisticsOf(findCompany(entName), period)
  const random = new Random(`${entName} ${period}`)
  const drawn = (tag: RiskLevel) => {
    const sum = all.reduce((total, row) => total + (row.tag === tag ? row.count : 0), 0)
    return Math.round((sum / count) * (0.4 + random.next() * 1.2))
  }
  return Array.from({ length: count }, (_, index) => {
    const date = monthsAgo(months * (count - 1 - index))
    return {
      statDate: date.slice(0, 7).replace('-', ''),
      showStatDate: date,
      dangerCount: drawn('danger'),
      warnCount: drawn('warn'),
      watchCount: drawn('watch'),
    }
  })
}
