import { get, postForm, type Fields } from './call'
import type { OrderReadiness } from './company'

/** Of high risk, of a warning, or only to watch. */
export type RiskLevel = 'danger' | 'warn' | 'watch'

/** How many records of one kind of risk a company has. */
export interface RiskStatItem {
  catalog: string
  name: string
  count: number
  tag: RiskLevel
  detailType: string
}

export interface RiskTrendRow {
  /** Begins with year and month, as in "202406". */
  statDate: string
  /** The same for readers, as in "2024-06". */
  showStatDate: string
  dangerCount: number
  warnCount: number
  watchCount: number
}

/** `type` is one of three periods, "1" to "3", the longest first. */
export interface RiskPeriodRequest {
  entName: string
  type: string
}

export interface RiskSearchRequest {
  entName: string
  detailType: string
  type: string
  page: number
  size: number
}

export interface RiskSearchReply extends OrderReadiness {
  dataList: Record<string, unknown>[]
  totalCount: number
}

/** Risks of a company and of those around it. */
export const riskScan = {
  riskWarnStatSearch: get<RiskPeriodRequest, { dataList: RiskStatItem[] }>('riskWarn/statSearch'),
  riskWarnTrendStatSearch: get<RiskPeriodRequest, RiskTrendRow[]>('riskWarn/statTrendSearch'),
  /** The numbers of up to five companies, by their ids, which "," joins. */
  getRelationRiskEachCount: postForm<{ idListString: string }, Record<string, Record<string, number>>>(
    'riskWarn/getRelationRiskEachCount',
  ),
  queryRiskCount: postForm<Fields>('query/risk/countDim'),
  queryRiskList: postForm<Fields>('query/risk/searchDim'),
  getRelationRiskCount: postForm<Fields>('riskWarn/getRelationRiskCount'),
  /** The records of one kind of risk, wherever a company has them. */
  searchList: get<RiskSearchRequest, RiskSearchReply>('riskWarn/searchList'),
}
