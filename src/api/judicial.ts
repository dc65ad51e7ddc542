import { cacheable, get, postForm, type Fields } from './call'
import type { OrderReadiness } from './company'

export interface CaseParty {
  /** Which side the party stands on, such as 原告. */
  entity_type?: string
  entity_name?: string
}

/** One record of a proceeding. Which of its texts it has depends on `dataDim`. */
export interface CaseRecord {
  id: string
  /** Code of the kind of record, such as "cpws" for a judgement document. */
  dataDim: string
  dataDimCn: string
  case_time?: string
  defendant?: string
  defendant_price?: string
  exec_money?: string
  performance?: string
  disrupt_type_name?: string
  result_content?: string
  type?: string
  accuser?: string
  otherPer?: string
}

/** One proceeding of a judicial case. */
export interface CaseFlow {
  vid: string
  process_name?: { case_process?: string }
  process_case_code?: string
  process_case_cause?: { case_cause?: string }
  process_accuser?: CaseParty[]
  process_defendant?: CaseParty[]
  process_thirdPer?: CaseParty[]
  process_courtFirst?: { court_name?: string }
  process_data?: CaseRecord[]
}

export interface JudicialCase {
  case_title?: string
  /** Kinds of the case, joined by "、". */
  case_typeAll?: string
  /** Kinds of records that the case has. */
  case_data_dim_cn?: string[]
  case_flows?: CaseFlow[]
}

/** Text that the backend has cut so that names of companies, the tags, can be opened. */
export interface TextPiece {
  type: 'content' | 'tag'
  content: string
}

export interface JudgementRole {
  roleName?: string
  entityName?: string
  entityNameMap?: TextPiece
  workUnit?: string
  workUnitMap?: TextPiece
  birthday?: string
  gender?: string
  nativePlace?: string
  nation?: string
  organizationCode?: string
  socialCreditCode?: string
  idcard?: string
  jobTitle?: string
  address?: string
}

/** What one party has to pay another. */
interface JudgementAmount {
  fromRole?: string
  fromRoleMap?: TextPiece
  toRole?: string
  toRoleMap?: TextPiece
  price?: string
  priceUnit?: string
  currency?: string
  priceType?: string
}

export interface JudgementDocument {
  caseUniqueId?: string
  baseInfo?: {
    title?: string
    caseCode?: string
    caseCause?: string
    standPoint?: string
    winLosse?: string
    judgeDate?: string
    publishDate?: string
    caseType?: string
    docType?: string
    program?: string
    resultContentList?: TextPiece[]
    clauseContent?: string
    contentList?: TextPiece[]
  }
  roleList?: JudgementRole[]
  judgeResultList?: JudgementAmount[]
  relationCaseList?: unknown[]
}

/** A judgement document as a search lists it. */
export interface FoundDocument {
  docId: string
  title: string
  caseCode: string
  /** Where the searched party stands, and how it ended for it. */
  standPoint?: string
  winLosse?: string
  reason?: string
  judgeDate?: string
  publishDate?: string
}

interface FoundDocuments extends OrderReadiness {
  apiData?: { count?: { cpwsCount?: number }; list?: { cpwsList?: FoundDocument[] }[] }
}

export const judicial = {
  searchCpwsPage: cacheable(
    get<
      { orderNo: string; dataType: 'cpws_search'; extractType: 'cpwsList'; page: number; size: number },
      FoundDocuments
    >('/query/company/searchCompanyPage'),
  ),
  searchRelateCourtDocPccz: get<Fields, { apiData?: unknown }>('query/company/searchRelateCourtDocPccz'),
  getSfajDetail: postForm<{ vid: string; orderNo: string }, JudicialCase | undefined>(
    'query/company/getSfajDetail',
  ),
  /** The record behind one entry of a proceeding. */
  getSfajDataDim: postForm<
    { id: string; type: string; orderNo: string; data?: CaseRecord },
    Fields | undefined
  >('query/company/getSfajDataDim'),
  /** The whole of a judgement document. */
  searchCpwsDetail: cacheable(
    get<{ docId: string; orderNo: string }, { apiData?: JudgementDocument }>(
      'query/company/searchCpwsDetail',
    ),
  ),
  /** The documents that belong to an enforced judgement. */
  searchRelateCourtDoc: cacheable(get<Fields, { apiData?: Fields }>('query/company/searchRelateCourtDoc')),
}
