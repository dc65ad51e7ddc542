import type { ResponseEnvelope } from '@/api/call'
import type { Row } from './fields'

export type DimensionReply = ResponseEnvelope<unknown> | undefined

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

const dataOf = (reply: DimensionReply) => (reply?.data ?? {}) as DimensionData
const groupsOf = ({ apiData }: DimensionData): Groups => (Array.isArray(apiData) ? {} : (apiData ?? {}))

/** The rows of a reply, wherever the backend put them: plain, in a group, or in the group of the registration. */
export function rowsOf(reply: DimensionReply, key: string): Row[] {
  const data = dataOf(reply)
  const group = groupsOf(data).list?.[0]
  const places: unknown[] = [data.dataList, data.apiData, group?.[key], group?.gsxxInfo?.[key]]
  return places.find((place): place is Row[] => Array.isArray(place) && place.length > 0) ?? []
}

const toNumber = (count?: number | string | null) => (count == null ? undefined : Number(count))

/** One of the company's numbers of records, where the reply tells it. */
export const groupCount = (reply: DimensionReply, key: string) =>
  toNumber(groupsOf(dataOf(reply)).count?.[key])

/** The number of records of a dimension: under its key, or the only one of the reply. */
export const countOf = (reply: DimensionReply, key = '') =>
  groupCount(reply, key) ?? toNumber(dataOf(reply).totalCount)
