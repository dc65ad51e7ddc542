import { calls } from '../../src/api'
import { handlers } from '../handlers'
import { riskCount, riskRows } from '../risk-records'
import { riskStatistics, riskTrend } from '../risk-statistics'
import type { Party } from '../world/entities'
import { findCompany } from '../world/links'

/** The numbers of a related company, and the kinds of risk that they count. */
const relatedCounts: Record<string, string> = {
  sxrsxzCount: 'dishonesty_execute',
  xzgxfxzCount: 'limit_consume_execute',
  zxzCount: 'executed_execute',
  zbCount: 'executed_end',
  xjpgCount: 'xjpg',
  pcczCount: 'bankruptcy_openCase',
  qsggCount: 'tax_black_owingTax',
  swyzwfCount: 'tax_black_majorIllegal',
  fzchCount: 'tax_black_unNormal',
  cpwsExecuteCount: 'judgement_execute',
  criminalCount: 'judgement_criminal',
  fyggExecuteCount: 'court_execute',
  liquidationCount: 'court_liquidation',
  gqzyCount: 'pledge',
  tddyCount: 'land_mortgagor',
  ssxxcfCount: 'admin_punishment_tax',
  hgcfCount: 'admin_punishment_custom',
  hbcfCount: 'admin_punishment_envProtect',
  syjcfCount: 'admin_punishment_foodDrugAdmin',
  ybjcfCount: 'admin_punishment_bankAdmin',
  xyzgcfCount: 'admin_punishment_creditInfo',
  hgsxCount: 'customs_company_unCredit',
  defendantCount: 'courtNotice_defendant',
  sxrlsCount: 'dishonesty_under',
  lsCount: 'executed_history',
  xzgxflsCount: 'limit_consume_under',
}

const countsOf = (company: Party) =>
  Object.fromEntries(
    Object.entries(relatedCounts).map(([key, detailType]) => [key, riskCount(company, detailType)]),
  )

export const riskScan = handlers(calls.riskScan, {
  riskWarnStatSearch: ({ entName, type }) => ({ dataList: riskStatistics(entName, type) }),
  riskWarnTrendStatSearch: ({ entName, type }) => riskTrend(entName, type),
  getRelationRiskEachCount: ({ idListString }) =>
    Object.fromEntries(
      idListString.split(',').flatMap((id) => {
        const company = findCompany(id)
        return company ? [[id, countsOf(company)]] : []
      }),
    ),
  searchList({ entName, detailType, page, size }) {
    const company = findCompany(entName)
    return {
      state: 2,
      apiState: 2,
      dataList: company ? riskRows(company, detailType, Number(page), Number(size)) : [],
      totalCount: company ? riskCount(company, detailType) : 0,
    }
  },
})
