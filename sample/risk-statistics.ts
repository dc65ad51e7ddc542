import type { RiskLevel, RiskStatItem, RiskTrendRow } from '../src/api/risk-scan'
import { recordCount } from './world/counts'
import type { Company } from './world/entities'
import { findCompany } from './world/links'
import { Random, today } from './world/random'

/** Kinds of risk: name, level, the code under which they are asked for, and whose records they are. */
const kinds: Record<string, [name: string, tag: RiskLevel, detailType: string, code: string][]> = {
  司法风险: [
    ['失信被执行人', 'danger', 'dishonesty_execute', 'dishonesty'],
    ['限制高消费', 'danger', 'limit_consume_execute', 'xzgxfxz'],
    ['被执行人', 'danger', 'executed_execute', 'zxz'],
    ['终本案件', 'danger', 'executed_end', 'zb'],
    ['历史被执行人', 'warn', 'executed_history', 'ls'],
    ['开庭公告（被告）', 'warn', 'courtNotice_defendant', 'courtNotice'],
    ['法院公告（其他）', 'watch', 'court_other', 'court'],
    ['裁判文书（其他）', 'watch', 'judgement_other', 'judgement'],
    ['审判流程', 'watch', 'trial_producer_total', 'courtLian'],
  ],
  行政负面: [
    ['重大税收违法', 'danger', 'tax_black_majorIllegal', 'taxBreakLaw'],
    ['信用中国处罚', 'danger', 'admin_punishment_creditInfo', 'xyzgcf'],
    ['环保处罚', 'warn', 'admin_punishment_envProtect', 'hbcf'],
    ['海关处罚', 'warn', 'admin_punishment_custom', 'hgcf'],
    ['欠税公告', 'warn', 'tax_black_owingTax', 'taxOwn'],
    ['税务非正常户', 'warn', 'tax_black_unNormal', 'taxAbnormal'],
  ],
  土地信息: [
    ['土地抵押', 'warn', 'land_mortgagor', 'landMortgagor'],
    ['土地转让', 'watch', 'land_transfer', 'landTransfer'],
    ['土地出让结果公示', 'watch', 'land_transferResultPublicity', 'landTransferResultPublicity'],
  ],
}

/** The share of all records that falls into each period. */
const shares: Record<string, number> = { '1': 1, '2': 0.4, '3': 0.2 }

function statisticsOf(company: Company | undefined, period: string): RiskStatItem[] {
  return Object.entries(kinds).flatMap(([catalog, rows]) =>
    rows.map(([name, tag, detailType, code]) => ({
      catalog,
      name,
      tag,
      detailType,
      count: company ? Math.round(recordCount(company, code) * (shares[period] ?? 1)) : 0,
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
