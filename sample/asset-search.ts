import type { Dimension, Row } from './dimensions/record-list'

interface Choice {
  /** A field with "_asc" or "_desc"; empty for the order in which the records come. */
  sort?: string
  /** A kind of property; empty for all. */
  type?: string
  /** JSON: the bounds of each amount. */
  amt?: string
  /** JSON: a first and a last day. */
  time?: string
  pageNo?: number
  pageSize?: number
}

interface Bounds {
  key: string
  minValue?: string
  maxValue?: string
}

const parse = <Value>(text: string | undefined, otherwise: Value) =>
  text ? (JSON.parse(text) as Value) : otherwise

const isBetween = <Value>(value: Value, first: Value, last: Value) => value >= first && value <= last

/** A record without an amount lies in no range. */
const isWithin =
  ({ key, minValue, maxValue }: Bounds) =>
  (row: Row) =>
    (!minValue && !maxValue) ||
    (Boolean(row[key]) &&
      isBetween(Number(row[key]), Number(minValue || -Infinity), Number(maxValue || Infinity)))

function byChoice(sort = '') {
  const [field = '', direction] = sort.split(/_(?=asc$|desc$)/)
  const sign = direction === 'desc' ? -1 : 1
  return (one: Row, other: Row) => {
    const [first, second] = [one[field], other[field]].map((value) => String(value ?? ''))
    // Blank values come last either way.
    if (!first || !second) return Number(!first) - Number(!second)
    return sign * first.localeCompare(second, 'en', { numeric: true })
  }
}

const kindsIn = (rows: Row[], kind: string) => [
  { title: '全部', value: '' },
  ...[...new Set(rows.map((row) => String(row[kind])))].map((value) => ({ title: value, value })),
]

/** One page of a company's property, as a filter chose and ordered it, and what all that was found is worth. */
export function findAssets(
  rows: Row[],
  { amount, date, kind }: NonNullable<Dimension['filter']>,
  params?: string,
) {
  const { sort, type, amt, time, pageNo = 1, pageSize = rows.length } = parse<Choice>(params, {})
  const ranges = parse<Bounds[]>(amt, []).map(isWithin)
  const { startTime = '', endTime = '' } = parse<{ startTime?: string; endTime?: string }>(time, {})
  const isInTime = (row: Row) =>
    (!startTime && !endTime) || isBetween(String(row[date]).slice(0, 10), startTime || '0', endTime || '9')
  const isOfKind = (row: Row) => !kind || !type || row[kind] === type
  const found = rows.filter(
    (row) => isOfKind(row) && isInTime(row) && ranges.every((isInRange) => isInRange(row)),
  )
  const ordered = sort ? [...found].sort(byChoice(sort)) : found
  return {
    rows: ordered.slice((pageNo - 1) * pageSize, pageNo * pageSize),
    count: found.length,
    propertyTypeList: kind && kindsIn(rows, kind),
    amount: Math.round(found.reduce((sum, row) => sum + Number(row[amount] || 0), 0) * 100) / 100,
  }
}
