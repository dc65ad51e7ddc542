import { postForm } from './call'

/** A region or an industry with those below it. */
export interface DictTreeNode {
  code: string
  name: string
  children?: DictTreeNode[]
  /** Companies in the industry. */
  count?: number
}

interface DictionaryRequest {
  level?: number
  type: 'regionid_code' | 'industry_code'
}

export interface AdvanceSearchRequest {
  /** JSON text of a list of names with values: the page, and the condition as JSON text within it. */
  aoData: string
  queryType: 'senior'
  queryLimitType: 2
}

/** A company by position: id, name, contact, email, frname, status, regCap, entType, regDate, creditNo. */
export type AdvanceSearchRow = (string | number | null)[]

export interface AdvanceSearchReply {
  /** Companies found, and how many of them can be paged through. */
  exportCount: number
  totalCount: number
  pageNo: number
  /** "1": today's searches are used up. */
  flagLimit?: string
  aaData?: AdvanceSearchRow[] | null
}

/** A description of customers that a user keeps under a name. */
export interface SavedFilterCondition {
  id: number | string
  name: string
  /** JSON text. */
  content: string
  createTime?: string
}

/** Has search results made into a file and sent to an e-mail address. */
export interface SearchExportRequest {
  exportType: 'free'
  exportCount?: number
  /** 2: results of the company search. */
  exportDataType?: number
  /** JSON texts of the condition: its values, and what the user chose in words. */
  selectConditionData: string
  selectConditionDataName: string
  sendEmail: string
  exportCountInfo?: string | number
}

export const customers = {
  advanceSearchCompany: postForm<AdvanceSearchRequest, AdvanceSearchReply>('advance/search'),
  advanceSearchQueryMultiDic: postForm<DictionaryRequest, DictTreeNode[]>('advance/appFindDicMultiLevel'),
  advanceSearchQueryMultiDicSenior: postForm<DictionaryRequest, DictTreeNode[]>(
    'senior/appFindDicMultiLevel',
  ),
  getRegionCodeMultiLevel: postForm<DictionaryRequest, DictTreeNode[]>('/advance/getRegionCodeMultiLevel'),
  getRegionCodeMultiLevelSenior: postForm<DictionaryRequest, DictTreeNode[]>(
    '/senior/getRegionCodeMultiLevel',
  ),
  /** Two levels of the tree. */
  regionAndNicData: postForm<Pick<DictionaryRequest, 'type'>, DictTreeNode[]>('dict/regionAndNicData'),
  getFilterConditionList: postForm<object, SavedFilterCondition[]>('/advance/getFilterConditionList'),
  advanceSaveFilterCondition: postForm<{ name: string; content: string; primitive: true }>(
    '/advance/saveFilterCondition',
  ),
  updateName: postForm<Pick<SavedFilterCondition, 'id' | 'name'>>('/advance/updateName'),
  deleteFilterCondition: postForm<Pick<SavedFilterCondition, 'id'>>('/advance/deleteFilterCondition'),
  /** `maxdatacount`: how many of the first rows an export holds. */
  searchExportCount: postForm<
    { exportDataType?: number },
    { dayRemainCount?: number | null; maxdatacount?: number }
  >('advance/searchExportCount'),
  /**
   * `state` 1: accepted. 0: accepted for found customers, today's exports are used up for the company search.
   * -13: these customers were exported before.
   */
  searchExport: postForm<SearchExportRequest, { state: number }>('advance/searchExport'),
  getExportEmailList: postForm<object, string[]>('/advance/getExportEmailList'),
}
