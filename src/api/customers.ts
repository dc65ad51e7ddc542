import { postForm, type Fields } from './call'

/** A region or an industry with those below it. */
export interface DictTreeNode {
  code: string
  name: string
  children?: DictTreeNode[]
  /** Companies in the industry. */
  count?: number
}

export interface DictionaryRequest {
  level: number
  type: 'regionid_code' | 'industry_code'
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
  exportCountInfo?: string
}

export const customers = {
  advanceSearchCompany: postForm<Fields>('advance/search'),
  advanceSearchQueryMultiDic: postForm<Fields>('advance/appFindDicMultiLevel'),
  advanceSearchQueryMultiDicSenior: postForm<DictionaryRequest, DictTreeNode[]>(
    'senior/appFindDicMultiLevel',
  ),
  getRegionCodeMultiLevel: postForm<Fields>('/advance/getRegionCodeMultiLevel'),
  getRegionCodeMultiLevelSenior: postForm<DictionaryRequest, DictTreeNode[]>(
    '/senior/getRegionCodeMultiLevel',
  ),
  regionAndNicData: postForm<Fields>('dict/regionAndNicData'),
  getFilterConditionList: postForm<Fields>('/advance/getFilterConditionList'),
  advanceSaveFilterCondition: postForm<Fields>('/advance/saveFilterCondition'),
  updateName: postForm<Fields>('/advance/updateName'),
  deleteFilterCondition: postForm<Fields>('/advance/deleteFilterCondition'),
  searchExportCount: postForm<{ exportDataType?: number }, { dayRemainCount: number }>(
    'advance/searchExportCount',
  ),
  /** `state` 1: accepted; 0: today's exports are used up. */
  searchExport: postForm<SearchExportRequest, { state: number }>('advance/searchExport'),
  getExportEmailList: postForm<object, string[]>('/advance/getExportEmailList'),
}
