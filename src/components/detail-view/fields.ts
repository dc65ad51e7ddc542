import type { VNodeChild } from 'vue'
import { convertAmt, isBlank } from '@/common/util'
import { formatLabel } from '@/hooks/entity'
import { hasPage } from '@/hooks/util'

/** A record as the backend sends it. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- its fields are named by the tables that read it
export type Row = Record<string, any>

/** What a table may know besides the record. */
export interface Context {
  entName?: string
  /** The query order of the company or person whose records these are. */
  orderNo?: string
  /** The kind of company, which changes some labels. */
  entTypeId?: string | number
  /** The source of the records, where there are several. */
  dataType?: string
}

/** Where a tap on a name or number leads. */
export type Target =
  | { to: 'company'; name: string; id?: string }
  /** The statistics learn of the source. */
  | { to: 'person'; name: string; id: string; source?: string }
  | { to: 'case'; id: string }
  /** Another record, in the view of its code. */
  | { to: 'record'; dataType: string; itemData: unknown }
  | { to: 'action'; run: () => void }

/** Reads a record: the name of a field, or how to work the value out. */
export type Get<Value = unknown> = string | ((row: Row, context: Context) => Value)

export interface Field {
  label: string | ((row: Row, context: Context) => string)
  value: Get
  /** A unit that follows a value. */
  suffix?: string
  /** Stands for a blank value instead of "-". */
  defaultText?: string
  /** Groups the digits of an amount. */
  isAmount?: true
  /** The value is a link while this names a target. */
  link?: (row: Row, context: Context) => Target | undefined
  /** Draws the value itself, where it is more than a text. */
  draw?: (row: Row, context: Context) => VNodeChild
  when?: (row: Row, context: Context) => unknown
  color?: (row: Row, context: Context) => string | undefined
  /** Help behind the label. */
  tip?: string
  /** The value is not cut after four lines. */
  showAll?: true
}

/** One field, or a few short ones side by side. */
export type Line = Field | Field[]

/** A mark at the top right of a card. */
export interface Mark {
  text: string
  tone: 'green' | 'red'
}

/** One record of a list. */
export interface Card {
  /** Labels stand beside the values in `rows`, above them in `cells`. */
  layout: 'rows' | 'cells'
  mark?: (row: Row, context: Context) => Mark | undefined
  head?: PartyHead
  lines: Line[]
}

/** The company or person that a card is about: picture, name, risks and companies. */
export interface PartyHead {
  name: Get<string>
  picture: Get<string | undefined>
  target: (row: Row, context: Context) => Target | undefined
  /** Names of risks, each leading to its records. */
  tags?: Get<string[] | undefined>
  openTag?: (tag: string, row: Row, context: Context) => void
  status?: Get<string | undefined>
  statusLevel?: Get<string | undefined>
  /** Number of companies of a person. */
  companies?: Get<number | undefined>
}

/** One block of a record in full. */
export interface Section {
  title?: string | ((row: Row, index: number) => string)
  /** The block stands once for each entry of this list. */
  each?: string
  when?: (row: Row, context: Context) => unknown
  lines: Line[]
}

export const read = <Value>(row: Row, get: Get<Value>, context: Context): Value =>
  typeof get === 'function' ? get(row, context) : (row[get] as Value)

/** The value names a company, with its id in another field where there is one. */
export const company =
  (name: string, id?: string): NonNullable<Field['link']> =>
  (row) => {
    if (isBlank(row[name]) || (id !== undefined && !hasPage(row[id]))) return undefined
    return { to: 'company', name: String(row[name]), id: id && String(row[id]) }
  }

/** The value names a company or a person; `<field>Id` and `<field>Type` say which. */
export const party =
  (field: string): NonNullable<Field['link']> =>
  (row) => {
    const [name, id, type] = [row[field], row[`${field}Id`], row[`${field}Type`]]
    if (isBlank(name) || !hasPage(id)) return undefined
    if (type === 'ent') return { to: 'company', name, id }
    return type === 'per' ? { to: 'person', name, id } : undefined
  }

/** The value is the number of a judicial case. */
export const judicialCase = (row: Row): Target | undefined =>
  hasPage(row.caseUniqueId) ? { to: 'case', id: String(row.caseUniqueId) } : undefined

/** A label that some kinds of company have another word for. */
export const labelByType =
  (label: string) =>
  (_: Row, { entTypeId }: Context) =>
    formatLabel(label, entTypeId)

/** The first ten characters of a date with a time. */
export const day =
  (field: string): Get<string> =>
  (row) =>
    String(row[field] ?? '').slice(0, 10)

export const between =
  (from: string, to: string, joint = ' 至 '): Get<string> =>
  (row) =>
    row[from] || row[to] ? `${row[from] ?? ''}${joint}${row[to] ?? ''}` : ''

/** An amount in 万 with its currency. */
export const amountInWan =
  (amount: string, currency: string): Get<string> =>
  (row) => {
    if (isBlank(row[amount])) return ''
    const name = isBlank(row[currency]) || row[currency] === '人民币元' ? '元人民币' : row[currency]
    return `${convertAmt(String(row[amount]))} 万${name}`
  }
