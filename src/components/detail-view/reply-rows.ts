import type { ResponseEnvelope } from '@/api/call'
import type { Row } from './fields'

/** Where the backend puts the rows of a dimension: in a flat list, in a group, or in the registration's group. */
export type RowsAt = 'flat' | 'grouped' | 'registration'

interface Groups {
  list?: (Row & { gsxxInfo?: Row })[]
  count?: Record<string, number | string>
}

interface DimensionData {
  apiData?: Row[] | Groups
  /** The risk pages' own form. */
  dataList?: Row[]
  totalCount?: number | string
}

export type DimensionReply = ResponseEnvelope<unknown> | undefined

const dataOf = (reply: DimensionReply) => (reply?.data ?? {}) as DimensionData
const groupsOf = (data: DimensionData) =>
  data.apiData && !Array.isArray(data.apiData) ? data.apiData : undefined

const places: Record<RowsAt, (data: DimensionData, key: string) => unknown> = {
  flat: (data) => data.apiData,
  grouped: (data, key) => groupsOf(data)?.list?.[0]?.[key],
  registration: (data, key) => groupsOf(data)?.list?.[0]?.gsxxInfo?.[key],
}

/** The rows of a reply: at the expected place, else wherever the backend put them for another page. */
export function rowsOf(reply: DimensionReply, at: RowsAt, key: string): Row[] {
  const data = dataOf(reply)
  const found = [
    places[at](data, key),
    data.dataList,
    ...Object.values(places).map((place) => place(data, key)),
  ]
  return (found.find(Array.isArray) as Row[] | undefined) ?? []
}

/** The company's number of records, where the reply tells it. */
export function countOf(reply: DimensionReply, key?: string) {
  const data = dataOf(reply)
  const count = (key && groupsOf(data)?.count?.[key]) ?? data.totalCount
  return count === undefined ? undefined : Number(count)
}
