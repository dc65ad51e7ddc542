import { ref, toHandlerKey } from 'vue'
import type { Row, Target } from '@/components/detail-view/fields'
import { followWith } from '@/components/detail-view/follow'
import { fetchRecord, openFetched } from '@/components/detail-view/open-fetched'
import type { RecordTables } from '@/components/detail-view/risk-records'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { givenList } from '@/common/texts'
import { isLogin, push } from '@/hooks/auth'
import { mostRows } from '@/hooks/order-rows'
import { useRowPager } from '@/hooks/pager'
import { formatTotalText, type RiskDimensionDescriptor } from '@/hooks/risk'
import { formatQueryURL } from '@/hooks/util'
import { pageStack } from '@/platform/page-stack'
import { recordLinks } from '../module/open-detail'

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

/** Apps and mini programs are asked for without a type. */
export type RecordSource = Pick<MiddlewareDataSource, 'id' | 'orderNo' | 'dataType'> &
  Partial<Pick<MiddlewareDataSource, 'type'>>

/** The number of records by dimension code. Fails when the backend does not say. */
export async function queryCounts({ id, type, orderNo }: Omit<RecordSource, 'dataType'>, codes: string[]) {
  const reply = await $api.queryRiskCountV2({ id: id ?? '', extractType: codes.join(','), type, orderNo })
  const counts = reply?.data
  if (!counts || codes.every((code) => counts[code] == null)) throw new Error('No numbers')
  return counts
}

/** The line that says how many records a list has. They are counted for the party, whatever its order. */
export function useTotalText(dataSource: MiddlewareDataSource) {
  const { name, id, type, dataType, totalCount } = dataSource
  const totalText = ref('数据加载中...')

  async function loadTotal() {
    try {
      const total = Number(totalCount) || (await queryCounts({ id, type }, [dataType]))[dataType]
      totalText.value = formatTotalText(Number(total) || 0, dataSource)
    } catch (error) {
      logFailure('记录数量', error)
      totalText.value = name
      // The login has ended; the next one brings the number.
      if (!isLogin()) push(loadTotal)
    }
  }
  void loadTotal()

  return { totalText, loadTotal }
}

const pageSize = 10

/** The records of one dimension, ten at a time. Every row knows its order and its dimension. */
export const useRecords = ({ id, type, orderNo, dataType }: RecordSource, isOutState = false) =>
  useRowPager({
    size: pageSize,
    limit: mostRows,
    fetch: (pageNo) =>
      $api.queryRiskListV2({
        sortField: '',
        pageNo,
        pageSize,
        id: id ?? '',
        extractType: dataType,
        type,
        orderNo,
      }),
    read(reply) {
      const { data, total } = reply as { data?: Row[] | { apiData?: Row[]; total?: number }; total?: number }
      const count = total ?? (Array.isArray(data) ? undefined : data?.total)
      const rows = givenList(Array.isArray(data) ? data : data?.apiData, count)
      return {
        rows: rows.map((row): Row => ({ ...row, orderNo, dataType, ...(isOutState && { isOutState }) })),
        total: count,
      }
    },
  })

/** Opens what a record names, from the order of the record. */
export const follow = (target: Target, orderNo?: string) =>
  followWith((event, payload) => recordLinks({ orderNo })[toHandlerKey(event)](payload as never))(target)

/** Opens a row's record in full. */
export function openRecord(row: Row, opens: RecordTables['opens']) {
  const dataType = String(row.dataType)
  const open = (record: Row) =>
    pageStack.push(formatQueryURL('/pages/query/company/middleware/detail', { dataType, data: record }))
  if (opens !== 'fetched') return open(opens === 'merged' ? { ...row, ...row.detail } : row)
  const asked = { orderNo: String(row.orderNo ?? ''), extractType: dataType, id: String(row.id ?? '') }
  return openFetched(
    () => fetchRecord(asked),
    // Its links need the order too.
    (record) => open({ orderNo: row.orderNo, ...record }),
  )
}
