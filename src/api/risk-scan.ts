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
interface RiskPeriodRequest {
  entName: string
  type: string
}

interface RiskSearchRequest {
  entName: string
  detailType: string
  type: string
  page: number
  size: number
}

interface RiskSearchReply extends OrderReadiness {
  dataList: Record<string, unknown>[]
  totalCount: number
}

/** What the risk search calls a kind of record. */
export type RiskType =
  | 'dishonesty'
  | 'executed'
  | 'case_end'
  | 'judgement'
  | 'court_notice'
  | 'court_lian'
  | 'bankruptcy'
  | 'court'
  | 'court_auction'
  | 'case_abnormal'
  | 'admin_punishment'
  | 'limit_consume'
  | 'tax_illegal'
  | 'tax_arrears'
  | 'tax_abnormal'
  | 'xjpg'
  | 'violation'

/** How the risk search is narrowed; an empty text takes everything. */
export interface RiskFilter {
  region: string
  risk_type: string
  year: string
}

/** A record as the risk search finds it. Which other fields it has depends on its kind. */
export interface FoundRisk {
  risk_type: RiskType
  data_id: string
  /**
   * The fields in which words were found, as markup. Of a field that is a list only the items with a match; the
   * field's name followed by "_index" says where they stand.
   */
  highlight?: Record<string, string | string[] | number[]>
  [field: string]: unknown
}

export interface FoundRisks {
  list: FoundRisk[]
  total: number
  /** Of the search itself. */
  orderNo: string
  /** What the rows can be narrowed to. */
  aggregation: Record<keyof RiskFilter, { code: string; name: string; count: number }[]>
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
  /** The records of any party in which words occur, by name or number. */
  queryRiskFuzzy: postForm<{ keyword: string; pageNo: number; range: number } & RiskFilter, FoundRisks>(
    'query/risk/search',
  ),
  /** The records of one kind of risk, wherever a company has them. */
  searchList: get<RiskSearchRequest, RiskSearchReply>('riskWarn/searchList'),
}
