import type { ResponseEnvelope } from '@/api/call'
import { givenCount } from '@/common/texts'
import { recordsIn, type Row } from './fields'

export type DimensionReply = ResponseEnvelope<unknown> | undefined

interface Groups {
  list?: (Row & { gsxxInfo?: Row; personInfo?: Row })[]
  /** Rows that a filter chose; their number stands alone then. */
  listData?: Row
  count?: Record<string, number | string> | number
}

interface DimensionData {
  apiData?: Row[] | Groups
  /** The risk pages' own form. */
  dataList?: Row[]
  totalCount?: number | string
}

const dataOf = (reply: DimensionReply) => (reply?.data ?? {}) as DimensionData
const groupsOf = ({ apiData }: DimensionData): Groups => (Array.isArray(apiData) ? {} : (apiData ?? {}))

/** The rows of a reply, wherever the backend put them: plain, or under their key in one of several groups. */
export function rowsOf(reply: DimensionReply, key: string): Row[] {
  const data = dataOf(reply)
  const { list, listData } = groupsOf(data)
  const group = list?.[0]
  const inGroups = [group, group?.gsxxInfo, group?.personInfo, listData].map((rows) => rows?.[key] as unknown)
  const plain = Array.isArray(data.apiData) ? data.apiData : undefined
  const places = [data.dataList, plain, ...inGroups].map(recordsIn)
  return places.find((rows) => rows.length > 0) ?? []
}

/** One of the company's numbers of records, where the reply tells it. */
export function groupCount(reply: DimensionReply, key: string) {
  const { count } = groupsOf(dataOf(reply))
  return givenCount(typeof count === 'number' ? count : count?.[key])
}

/** The number of records of a dimension: under its key, or the only one of the reply. */
export const countOf = (reply: DimensionReply, key = '') =>
  groupCount(reply, key) ?? givenCount(dataOf(reply).totalCount)
