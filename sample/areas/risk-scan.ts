import { calls } from '../../src/api'
import { tooBroadCode } from '../../src/api/search'
import { isTooBroad } from '../company-search'
import { searchRisks } from '../found-records'
import { Answer, handlers, refuse } from '../handlers'
import { createOrder } from '../orders'
import { riskRows, riskSources } from '../risk-records'
import { riskCountIn, riskStatistics, riskTrend } from '../risk-statistics'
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
    Object.entries(relatedCounts).map(([key, detailType]) => [key, riskSources(company, detailType).length]),
  )

/** The order of each search, by its words. */
const searches = new Map<string, string>()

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
  queryRiskFuzzy({ keyword, pageNo, range, region, risk_type, year }, context) {
    if (isTooBroad(keyword)) return refuse('您的搜索词太宽泛', tooBroadCode)
    const filter = { region, risk_type, year }
    if (pageNo === '1' && !Object.values(filter).some(Boolean)) {
      const order = createOrder({ name: keyword, keyType: 'ent', queryType: '8' } as never, context)
      if (order instanceof Answer) return order
      searches.set(keyword, order.orderNo ?? '')
    }
    const found = searchRisks(keyword, filter, Number(pageNo), Number(range))
    return { ...found, orderNo: searches.get(keyword) ?? '' }
  },
  searchList({ entName, detailType, type, page, size }) {
    const company = findCompany(entName)
    const totalCount = company ? riskCountIn(company, detailType, type) : 0
    const left = Math.max(0, totalCount - (Number(page) - 1) * Number(size))
    return {
      state: 2,
      apiState: 2,
      dataList: company ? riskRows(company, detailType, Number(page), Number(size)).slice(0, left) : [],
      totalCount,
    }
  },
})
