import type { DetailRequest } from '@/components/detail-view/dimension-list'
import { toDetail, type CreateQueryPayload } from '@/hooks/entity'
import { appendQueryStr } from '@/hooks/util'
import { pageStack } from '@/platform/page-stack'

/** What opens the page of one record. */
export interface ModuleDetailParams {
  orderNo: string
  entName?: string
  /** Code of the view that shows the record. */
  dataType: string
  /** The record, or its JSON text with every "%" written "%25". */
  itemData: unknown
  /** 1 when a case number led here. */
  isDirect?: number
  caseUniqueId?: string
}

/** Where a record comes from: its company and that company's query order. */
type Origin = Partial<Pick<ModuleDetailParams, 'orderNo' | 'entName'>>

const open = (params: ModuleDetailParams) =>
  pageStack.push(appendQueryStr('/pages/query/company/module/detail', { params }))

const recordText = (record: unknown) =>
  typeof record === 'string' ? record : JSON.stringify(record).replaceAll('%', '%25')

const openDetail = ({ dataType, itemData }: DetailRequest, { orderNo = '', entName }: Origin) =>
  open({ orderNo, entName, dataType, itemData: recordText(itemData) })

/** Opens the judicial case that a case number belongs to. */
const openCase = (caseUniqueId: string, { orderNo = '', entName }: Origin) =>
  open({
    orderNo,
    entName,
    caseUniqueId,
    itemData: recordText({ queryVid: caseUniqueId }),
    dataType: 'sfajDetail',
    isDirect: 1,
  })

/** Carries out what a dimension's rows and records ask of their host: one set for every page that places them. */
export const recordLinks = (origin: Origin) => ({
  onToDetail: (request: DetailRequest) => void openDetail(request, origin),
  onToCaseDetail: ({ caseUniqueId }: { caseUniqueId: string }) => void openCase(caseUniqueId, origin),
  onCreateQuery: (payload: CreateQueryPayload) => void toDetail(payload, origin.orderNo),
})

/** The record of a page's parameters, however its opener wrote it. */
export function readRecord(itemData: unknown) {
  if (typeof itemData !== 'string') return itemData
  try {
    return JSON.parse(itemData.replaceAll('%25', '%')) as unknown
  } catch {
    return itemData
  }
}
