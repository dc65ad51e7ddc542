import { cacheable, get, postForm, type Fields } from './call'

export const judicial = {
  searchCpwsPage: cacheable(get<Fields>('/query/company/searchCompanyPage')),
  searchRelateCourtDocPccz: get<Fields>('query/company/searchRelateCourtDocPccz'),
  getSfajDetail: postForm<Fields>('query/company/getSfajDetail'),
  getSfajDataDim: postForm<Fields>('query/company/getSfajDataDim'),
  /** The whole of a judgement document. */
  searchCpwsDetail: cacheable(get<Fields>('query/company/searchCpwsDetail')),
  /** The documents that belong to an enforced judgement. */
  searchRelateCourtDoc: cacheable(get<Fields>('query/company/searchRelateCourtDoc')),
}
