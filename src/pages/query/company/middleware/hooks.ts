import type { Row, Target } from '@/components/detail-view/fields'
import type { RecordTables } from '@/components/detail-view/records'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { createQueryEnt } from '@/hooks/entity'
import { useRowPager } from '@/hooks/pager'
import { navigatePersonMain } from '@/hooks/person'
import type { RiskDimensionDescriptor } from '@/hooks/risk'
import { formatQueryURL } from '@/hooks/util'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { openCase, openDetail } from '../module/open-detail'

/** Whose records a module shows: what the page was opened with and how the dimension is drawn. */
export interface MiddlewareDataSource extends RiskDimensionDescriptor {
  /** Of the company or person. */
  id?: string
  /** 1 a person, 2 a company. */
  type: number
  orderNo?: string
  entName?: string
  entid?: string
  /** Without the tabs; the list says itself how much there is. */
  hidden?: boolean
  totalCount?: number
  propertyAppCount?: number
  propertyMiniprogramCount?: number
}

export type RecordSource = Pick<MiddlewareDataSource, 'id' | 'type' | 'orderNo' | 'dataType'>

/** The number of records by dimension code. Fails when the backend does not say. */
export async function queryCounts({ id, type, orderNo }: Omit<RecordSource, 'dataType'>, codes: string[]) {
  const reply = await $api.queryRiskCountV2({ id: id ?? '', extractType: codes.join(','), type, orderNo })
  return reply?.data ?? {}
}

const pageSize = 10

/** The records of one dimension, ten at a time. Every row knows its order and its dimension. */
export const useRecords = ({ id, type, orderNo, dataType }: RecordSource, isOutState = false) =>
  useRowPager<Row>({
    size: pageSize,
    async fetch(pageNo) {
      const asked = { sortField: '', pageNo, pageSize, id: id ?? '', extractType: dataType, type, orderNo }
      const reply = await $api.queryRiskListV2(asked)
      if (!reply) return undefined
      const { data, total } = reply as { data?: Row[] | { apiData?: Row[]; total?: number }; total?: number }
      const rows = (Array.isArray(data) ? data : data?.apiData) ?? []
      return {
        rows: rows.map((row) => ({ ...row, orderNo, dataType, ...(isOutState && { isOutState }) })),
        total: total ?? (Array.isArray(data) ? undefined : data?.total),
      }
    },
  })

/** Opens what a record names, from the order of the record. */
export function follow(target: Target, orderNo = '') {
  if (target.to === 'company') void createQueryEnt(orderNo, target.name, target.id)
  else if (target.to === 'person') void navigatePersonMain({ frId: target.id, frName: target.name })
  else if (target.to === 'case') openCase(target.id, { orderNo })
  else if (target.to === 'record') openDetail(target, { orderNo })
  else target.run()
}

const openRecordPage = (dataType: string, data: Row) =>
  pageStack.push(formatQueryURL('/pages/query/company/middleware/detail', { dataType, data }))

let isFetching = false

/** Opens a row's record in full. */
export async function openRecord(row: Row, opens: RecordTables['opens']) {
  const dataType = String(row.dataType)
  if (opens !== 'fetched') {
    openRecordPage(dataType, opens === 'merged' ? { ...row, ...(row.detail as Row | undefined) } : row)
    return
  }
  if (isFetching) return
  isFetching = true
  try {
    const asked = { orderNo: String(row.orderNo ?? ''), extractType: dataType, id: String(row.id ?? '') }
    const reply = await $api.queryRiskDetailV2(asked)
    // Its links need the order too.
    if (reply) openRecordPage(dataType, { orderNo: row.orderNo as string, ...(reply.data as Row) })
  } catch (error) {
    logFailure('记录详情', error)
    promptUi.toast('没有加载成功，请稍后再试')
  } finally {
    isFetching = false
  }
}
