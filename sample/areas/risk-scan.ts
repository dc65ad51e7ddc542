import { calls } from '../../src/api'
import { handlers } from '../handlers'
import { riskStatistics, riskTrend } from '../risk-statistics'

export const riskScan = handlers(calls.riskScan, {
  riskWarnStatSearch: ({ entName, type }) => ({ dataList: riskStatistics(entName, type) }),
  riskWarnTrendStatSearch: ({ entName, type }) => riskTrend(entName, type),
})
