import { cacheable, get, postForm, postJson, type Fields } from './call'

/** How far the data of a query order is: 0 and 1 still collecting, 2 ready, 3 no data, anything else failed. */
export interface OrderReadiness {
  state: number
  apiState?: number
}

/** The number of records that a company has by dimension, as "…Count". */
export type DimensionCountMap = Record<string, number>

export interface CompanyTag {
  name: string
  /** "vu详情" explains itself by `detail`, "vu一般" describes, anything else warns. */
  evaluation: string
  detail?: string
  count?: number
}

export interface CompanyTagSet {
  status?: string
  /** "正常" or "负面"; anything else lies between. */
  statusEvaluation?: string
  /** Why the status is what it is. */
  statusAlt?: string
  entType?: string
  tagList?: CompanyTag[]
}

/** The registration record of a company. Every field may be missing. */
export interface CompanyRecord {
  entName: string
  /** The same code twice: the company page and the registration card each read their own. */
  entTypeId: string
  ENTTYPE_id: string
  entType: string
  entid: string
  entPic: string
  entStatus: string
  /** Former names, separated by ",". */
  historyName: string
  entNameEn: string
  /** The legal representative; `personType` "2" is a person. */
  frName: string
  personName: string
  FRNAME: string
  personid: string
  personId: string
  personType: string
  personEntCount: number
  /** Registered and paid-in capital as shown. */
  regConcat: string
  recConcat: string
  reccapOpt: string
  reccapOptAryear: string
  esDate: string
  ESDATE: string
  opFrom: string
  opTo: string
  apprdate: string
  /** Insured staff of the latest annual report. */
  so110: number | string
  yrEnpNum: number | string
  yrEnpNumYear: string
  yrAddress: string
  yrAddressYear: string
  /** Levels of the industry, joined by "-". */
  nicName: string
  uniscid: string
  nacaoid: string
  regNo: string
  taxId: string
  regOrg: string
  regionName: string
  dom: string
  opScope: string
  tel: string
  email: string
  telList: string[]
  emailList: string[]
  /** Sites, separated by ";". */
  website: string
  companyTag: CompanyTagSet
}

export interface CompanyBasicReply extends OrderReadiness {
  name?: string
  apiData?: {
    list: { jbxxInfo?: Partial<CompanyRecord> }
    data: DimensionCountMap
    /** The same counts again, under the name that the summary gives them. */
    count: DimensionCountMap
  }
}

interface CompanySummaryReply extends OrderReadiness {
  name?: string
  apiData?: { count: DimensionCountMap }
}

/** One page of a dimension, or all of it without `page` and a size. */
export interface DimensionRequest {
  orderNo: string
  extractType?: string | null
  dataType?: string | null
  /** "summary" asks for the numbers of a person within a company. */
  type?: string
  page?: number
  size?: number
  pageSize?: number
  /** Years of annual reports, separated by ",". */
  arCheYear?: string
  /** What a filter chose, with `pageNo` and `pageSize`, as JSON. */
  extractTypeParams?: string
}

export interface DimensionReply extends OrderReadiness {
  /** The full number of a person who was looked up by it. It is shown masked and never stored. */
  idCard?: string | null
  /** A record, the rows, or groups that hold them: each dimension has its own place. */
  apiData?: unknown
  totalCount?: number
  /** The rows once more, for the pages that read every dimension alike. */
  dataList?: unknown[]
  entTypeId?: string
}

interface RiskCountRequest {
  /** Of a company or person. */
  id: string
  /** One dimension code, or several separated by ",". */
  extractType: string
  /** 1 a person, 2 a company. */
  type?: number
  orderNo?: string
}

interface RiskListRequest {
  id: string
  extractType: string
  pageNo: number
  pageSize: number
  sortField: string
  type?: number
  orderNo?: string
}

interface RiskListReply {
  apiData: Record<string, unknown>[]
  total: number
}

interface RiskDetailRequest {
  orderNo: string
  dataType?: string
  extractType: string
  id: string
  bidType?: string
}

export interface InvoiceTitle {
  entname: string
  uniscid: string
  address: string
  tel: string
  bank: string
  bankaccount: string
}

export const company = {
  searchCompanyDetail: cacheable(
    get<{ orderNo: string; type?: string }, CompanySummaryReply>('query/company/detail'),
  ),
  searchCompanyBasicInfoV2: cacheable(
    get<{ orderNo: string; type: 'jbxxInfo' }, CompanyBasicReply>('companyInfo/basicInfo'),
  ),
  searchCompanyBasicInfo: cacheable(get<Fields>('query/company/basicInfo')),
  searchCompanyTags: cacheable(
    get<{ orderNo: string }, CompanyTagSet & { result: 'done' | '' }>('query/company/tags'),
  ),
  searchCompany: cacheable(postJson<DimensionRequest, DimensionReply>('companyInfo/list')),
  searchCompanyPage: cacheable(postJson<DimensionRequest, DimensionReply>('companyInfo/list')),
  searchExtractDetail: cacheable(get<Fields>('query/company/searchExtractDetail')),
  queryRiskCountV2: cacheable(postJson<RiskCountRequest, Record<string, number>>('companyInfo/countDim')),
  queryRiskListV2: cacheable(postJson<RiskListRequest, RiskListReply>('companyInfo/searchDim')),
  queryRiskDetailV2: cacheable(postJson<RiskDetailRequest, Record<string, unknown>>('companyInfo/detail')),
  getInvoiceTitle: postForm<{ entId: string }, InvoiceTitle | undefined>('/query/company/getInvoiceTitle'),
  queryTrademarksDetail: get<Fields>('query/company/queryTrademarksDetail'),
}
