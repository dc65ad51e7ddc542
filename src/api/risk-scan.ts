import { get, postForm, type Fields } from './call'

/** Risks of a company and of those around it. */
export const riskScan = {
  riskWarnStatSearch: get<Fields>('riskWarn/statSearch'),
  riskWarnTrendStatSearch: get<Fields>('riskWarn/statTrendSearch'),
  getRelationRiskEachCount: postForm<Fields>('riskWarn/getRelationRiskEachCount'),
  queryRiskCount: postForm<Fields>('query/risk/countDim'),
  queryRiskList: postForm<Fields>('query/risk/searchDim'),
  getRelationRiskCount: postForm<Fields>('riskWarn/getRelationRiskCount'),
  searchList: get<Fields>('riskWarn/searchList'),
}
