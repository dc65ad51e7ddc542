import { get, postForm, type ResponseEnvelope } from './call'

/** A company as a search finds it. Fields with markup mark the words that were searched. */
export interface CompanySearchRow {
  ENTNAME: string
  /** Markup. */
  ENTNAME_SEARCH?: string
  ENTSTATUS: string
  /** Code of the type: "9999" is an individual business. */
  ENTTYPE: string
  ESDATE: string
  /** In 万; `regConcat` is what is shown. */
  REGCAP?: number | string
  regConcat?: string
  /** Markup, only when the code itself was searched. */
  UNISCID_SEARCH?: string
  /** The legal representative. */
  faren?: string
  /** Markup. */
  faren_SEARCH?: string
  /** 1 a company, 2 a person. */
  farenType?: number
  personid?: string
  entid: string
  /** Address of a logo or a short text; the hot companies spell it in small letters. */
  entPic?: string
  entpic?: string
  tags: string[]
  risk_tag_names: string[]
  /** Markup: further fields in which the words were found. */
  highlightExtraKey?: string
  telCount: number
  emailCount: number
  WEBSITE?: string
}

export interface CompanySearchRequest {
  idUser: number | string
  searchKey: string
  pageNo: number
  range: number
  queryType: number
  /** JSON text of `SearchCondition`, or empty. */
  selectConditionData: string
}

/** The filters of the company search as the request carries them. */
export interface SearchCondition {
  level1_area_code: string
  level2_area_code: string
  level3_area_code: string
  level1_industry: string
  level2_industry: string
  level3_industry: string
  level4_industry: string
  status: string
  /** "field:asc" or "field:desc"; empty for the usual order. */
  sort_field: string
}

interface CodeName {
  code: string
  name: string
}

/** What the company search answers beside its rows. */
export interface CompanySearchReply extends ResponseEnvelope<CompanySearchRow[]> {
  total: number
  fuzzyId: string
  aggregation: { entStatus: CodeName[] }
}

/** The code with which the search refuses words that fit too many companies. */
export const tooBroadCode = 3_000_000

interface NameSearchReply {
  data: {
    TOTALCOUNT: number
    ENTERPRISES: { ENTNAME: string }[]
    /** "0" on the last page. */
    ISMORE: string
  }
}

/** Asks for a query order: every company and person page is backed by one. */
export interface QueryCreateRequest {
  name: string
  keyType: 'ent' | 'per'
  /** "1" a company, "2" a person, "4" a person within the company. */
  queryType: string
  /** The backend's id of the company or person, when it is known. */
  businessId?: string
  /** For a person within a company: the person's name. */
  idCard?: string
  sourceOrderNo?: string
  fuzzyId?: string
  /** Place of the tapped row, from 1. */
  position?: number | string
  uuid?: string
}

export interface QueryCreateResult {
  /** -10 and -11: no more queries today; -12: a login is needed; anything else: the order exists. */
  state: number | string
  orderNo?: string
  name?: string
}

export interface CompanyHint {
  entid: string
  ENTNAME: string
  /** Markup. */
  ENTNAME_SEARCH: string
  entPic: string
}

export const search = {
  searchHint: get<{ key: string }, CompanyHint[]>('searchHint'),
  searchLikeCompanyName: get<{ keywords: string; page: number; size: number }, NameSearchReply>('search'),
  /** The reply is a `CompanySearchReply`. */
  muohuV3: postForm<CompanySearchRequest, CompanySearchRow[]>('newSearch'),
  /** 0: not the name of a company. */
  verifyKeywords: get<{ keywords: string }, number>('verifyKeywords'),
  searchHotEnt: get<void, CompanySearchRow[]>('searchHotEnt'),
  searchCompanyCreate: get<QueryCreateRequest, QueryCreateResult>('query/company/create'),
  searchCompanyCreateFullName: get<QueryCreateRequest, QueryCreateResult>('query/company/queryEnt'),
  getArea: get<{ code: string }, { fullName: string; name1: string }>('query/area/get'),
}
