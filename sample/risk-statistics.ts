/*
 * Counts a company's risk records by kind and by time, from the sources that riskSources selects.
 * One table assigns each kind its catalog, level and detail type, and both results are built from
 * it. riskStatistics gives a count for each kind within a period, while riskTrend pools the dates
 * of all kinds and counts them by level for each year or month. Dates are compared as text, which
 * works because they are written from year to day.
 */
import type { RiskLevel, RiskStatItem, RiskTrendRow } from '../src/api/risk-scan'
import { riskSources } from './risk-records'
import type { Company } from './world/entities'
import { findCompany } from './world/links'
import { today } from './world/random'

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

/** The years or months of a period, the newest last: so many, so many months apart, named by so many letters. */
const steps: Record<string, [count: number, months: number, letters: number]> = {
  '1': [5, 12, 4],
  '2': [12, 1, 7],
  '3': [6, 1, 7],
}

function stepsOf(period: string) {
  // An unknown period is treated as '1', five years.
  const [count, months, letters] = steps[period] ?? steps['1']!
  return Array.from({ length: count }, (_, index) => {
    // Starting on the first of the month keeps the subtraction from spilling over: a month before
    // the 31st might not exist and would roll forward. Parsing, shifting and printing all use UTC,
    // so the time zone can't move the date.
    const date = new Date(`${today.slice(0, 7)}-01`)
    // With today in 2025-11 and period '3', index 0 goes back five months to 2025-06 and index 5
    // stays at 2025-11.
    date.setUTCMonth(date.getUTCMonth() - months * (count - 1 - index))
    return date.toISOString().slice(0, letters)
  })
}

/** How many records a company has of a kind of risk. The first period takes those before its years, too. */
export function riskCountIn(company: Company, detailType: string, period: string) {
  const [first = ''] = period === '1' ? [] : stepsOf(period)
  // A prefix sorts before the longer text, so '2025-06-01' passes a bound of '2025-06' and
  // '2025-05-31' doesn't.
  return riskSources(company, detailType).filter(({ date }) => date >= first).length
}

/**
 * An unknown company still gets the full list of kinds, each with a count of 0.
 */
export function riskStatistics(entName: string, period: string): RiskStatItem[] {
  const company = findCompany(entName)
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

export function riskTrend(entName: string, period: string): RiskTrendRow[] {
  const company = findCompany(entName)
  // Collected once and then counted for each step, so the sources aren't built again for each
  // month.
  const dated = Object.values(kinds)
    .flat()
    .flatMap(([, tag, detailType]) =>
      (company ? riskSources(company, detailType) : []).map(({ date }) => ({ tag, date })),
    )
  // Records older than the first step fall into none, so over five years the trend can add up to
  // less than the statistics.
  return stepsOf(period).map((step) => {
    const count = (level: RiskLevel) =>
      dated.filter(({ tag, date }) => tag === level && date.startsWith(step)).length
    return {
      statDate: step.replace('-', ''),
      showStatDate: step,
      dangerCount: count('danger'),
      warnCount: count('warn'),
      watchCount: count('watch'),
    }
  })
}
