import type { VNodeChild } from 'vue'
import { convertAmt, sBlank } from '@/common/util'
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
  /** Names the list in the reply. */
  listKey?: string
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
type Get<Value = unknown> = string | ((row: Row, context: Context) => Value)

export interface Field {
  label: string | ((row: Row, context: Context) => string)
  /** May be left out beside `draw`. */
  value?: Get
  /** A unit that follows a value. */
  suffix?: string
  /** Stands for a blank value instead of "-". */
  defaultText?: string
  /** Groups the digits of an amount that has no unit of money, and shows a 0 instead of "-". False leaves one as it is. */
  isAmount?: boolean
  /** The value is a link while this names a target. */
  link?: (row: Row, context: Context) => Target | undefined
  /** Draws the value itself, where it is more than a text. Nothing drawn reads like a blank value. */
  draw?: (row: Row, context: Context) => VNodeChild
  when?: (row: Row, context: Context) => unknown
  color?: (row: Row, context: Context) => string | undefined
  /** Help behind the label, or behind the value that stands beside it. */
  tip?: string
  /** The value is not cut after four lines, as it is where a tap opens the whole record. */
  showAll?: true
}

/** One field, or a few short ones side by side. */
export type Line = Field | Field[]

/** A mark at the top right of a card. */
export interface Mark {
  text: string
  tone: 'green' | 'yellow' | 'red' | 'blue'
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
  /** Stands for a missing picture, in place of the name's first characters. */
  noPicture?: string
  target: (row: Row, context: Context) => Target | undefined
  /** The name doesn't look like a link, though a tap on the card opens it. */
  isPlain?: (row: Row) => boolean
  /** Names of risks, each leading to its records. */
  tags?: Get<string[] | undefined>
  openTag?: (tag: string, row: Row, context: Context) => void
  status?: Get<string | undefined>
  statusLevel?: Get<string | undefined>
  /** Number of companies of a person. */
  companies?: Get<number | undefined>
}

/** Several records inside one block, each a card of its own. */
export interface Entries {
  of: Get
  /** Labels stand beside the values, unless the entries are to look like the rest of the record. */
  layout?: Card['layout']
  /** A first line without a label is the entry's title. */
  lines: Line[]
  /** Where a tap on an entry leads. */
  open?: (row: Row, context: Context) => Target | undefined
}

/** One block of a record in full. */
export interface Section {
  title?: string | ((row: Row, index: number) => string)
  /** The block stands once for each entry of this list. */
  each?: string
  when?: (row: Row, context: Context) => unknown
  /** A tap on the title folds the block. */
  fold?: true
  lines?: Line[]
  /** Follow the lines. Without any the block says so. */
  entries?: Entries
}

export const read = <Value>(row: Row, get: Get<Value>, context: Context): Value =>
  typeof get === 'function' ? get(row, context) : (row[get] as Value)

/** Whether a field says nothing: this backend also writes "-" there. */
export const saysNothing = (value: unknown) => sBlank(value) === '-'

/** The records in a value. This backend writes an empty list as "", "-" or null, and a single record by itself. */
export const recordsIn = (value: unknown): Row[] =>
  [value].flat().filter((entry): entry is Row => typeof entry === 'object' && entry !== null)

/** The value names a company, with its id in another field where there is one. */
export const company =
  (name: string, id?: string): NonNullable<Field['link']> =>
  (row) => {
    if (saysNothing(row[name]) || (id !== undefined && !hasPage(row[id]))) return undefined
    return { to: 'company', name: String(row[name]), id: id && String(row[id]) }
  }

/** The same, but no link to the one whose records these are. */
export const otherCompany =
  (name: string): NonNullable<Field['link']> =>
  (row, context) =>
    row[name] === context.entName ? undefined : company(name)(row, context)

/** The value names a company or a person; `<field>Id` and `<field>Type` say which. */
export const party =
  (field: string): NonNullable<Field['link']> =>
  (row) => {
    const [name, id, type] = [row[field], row[`${field}Id`], row[`${field}Type`]]
    if (saysNothing(name) || !hasPage(id)) return undefined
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

/** Both ends of a period, "-" for a missing one. */
export const period =
  (from: string, to: string): Get<string> =>
  (row) =>
    `${sBlank(row[from])} 至 ${sBlank(row[to])}`

export const between =
  (from: string, to: string, joint = ' 至 ') =>
  (row: Row): string =>
    row[from] || row[to] ? `${row[from] ?? ''}${joint}${row[to] ?? ''}` : ''

/** An amount in 万 with its currency. That of an individual business is written out. */
export const amountInWan =
  (amount: string, currency: string): Get<string> =>
  (row) => {
    if (saysNothing(row[amount])) return ''
    const name = saysNothing(row[currency]) || row[currency] === '人民币元' ? '元人民币' : row[currency]
    return `${convertAmt(String(row[amount]))} ${row.entType === '个体' ? '' : '万'}${name}`
  }
