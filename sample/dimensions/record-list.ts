import { recordCount } from '../world/counts'
import { isCompany, type Company, type Party } from '../world/entities'
import { makers, RecordSource, type Kind, type Maker } from '../world/makers'

export type Row = Record<string, unknown>

/** A value is of a kind, one of several texts, or made by a function of its own. */
type Value = Kind | readonly string[] | Maker
export type Fields = Record<string, Value>

/** How the rows of a dimension come to be. */
export interface Dimension {
  /** The rows' fields. The first one is never blank. */
  fields?: Fields
  /** What a single record says beyond its row. */
  details?: Fields
  /** Rows written by hand, by company. They come first. */
  written?: Record<string, Row[]>
  /** Rows than which all others are older, where those written here aren't enough. */
  newest?: Record<string, Row[]>
  /** Rows that the world itself holds, in place of `fields`. */
  rows?: (company: Company) => Row[]
  /** How many of them there are, where making them all takes long. */
  countRows?: (company: Company) => number
  /** Code of the dimension whose number of records counts here too. */
  countedAs?: string
  /** Where a reply holds the rows: as they are, or in one of several groups. */
  place?: 'flat' | 'group' | 'registration' | 'person' | 'filter'
  /** Names the rows in their group, where the code itself doesn't. */
  rowsKey?: string
  /** The numbers that a group tells, where it isn't its own one as "…Count". */
  counts?: (count: number, subject: Party) => Record<string, number>
  /** The reply holds one record instead of rows. */
  isRecord?: true
  /** The field that is worth money, in 万元, the one that a chosen period means, and the kind of property. */
  filter?: { amount: string; date: string; kind?: string }
  /** Other forms of the reply, by the `dataType` that asks for them. */
  forms?: Record<string, Pick<Dimension, 'place' | 'rowsKey' | 'counts' | 'isRecord'>>
}
export type Dimensions = Record<string, Dimension>

const blankShare = 0.06

function makeValue(value: Value, source: RecordSource, field: string, canBeBlank: boolean) {
  if (typeof value === 'function') return value(source, field)
  const made = typeof value === 'string' ? (makers[value] as Maker)(source, field) : source.random.pick(value)
  const isBlank = source.random.chance(blankShare) && canBeBlank && !/(Id|Type)$/.test(field)
  return isBlank ? '' : made
}

const makeFields = (fields: Fields, source: RecordSource): Row =>
  Object.fromEntries(
    Object.entries(fields).map(([field, value], index) => [
      field,
      // What is seen first is whole.
      makeValue(value, source, field, index > 0 && source.index > 1),
    ]),
  )

const oldestDay = (rows: Row[]) =>
  rows
    .flatMap((row) => Object.values(row))
    .filter((value): value is string => /^\d{4}-\d\d-\d\d$/.test(String(value)))
    .sort()[0]

/** The records of one kind that a company or person has. A page is made when it is asked for. */
export class RecordList {
  readonly count: number
  private made?: Row[]

  constructor(
    private readonly dimension: Dimension,
    private readonly subject: Party,
    private readonly code: string,
  ) {
    const { rows, countRows, countedAs } = dimension
    if (!rows) this.count = recordCount(subject, countedAs ?? code)
    else if (isCompany(subject)) this.count = countRows?.(subject) ?? this.given.length
    else this.count = 0
  }

  private get given() {
    const { rows, written } = this.dimension
    this.made ??= rows
      ? isCompany(this.subject)
        ? rows(this.subject)
        : []
      : (written?.[this.subject.name] ?? [])
    return this.made
  }

  /** What a record is made of. */
  source(index: number) {
    const { subject, code, given, count, dimension } = this
    // Two forms of a dimension tell of the same events.
    const event = dimension.countedAs ?? code
    const own = given[index]
    const newer = own ? [own] : (dimension.newest?.[subject.name] ?? given)
    return new RecordSource(subject, event, index, count, given.length, oldestDay(newer))
  }

  private row(index: number, fields: Fields = {}): Row {
    const id = `${this.code}-${index}`
    return { id, ...makeFields(fields, this.source(index)), ...this.given[index] }
  }

  page(page = 1, size = this.count) {
    const start = (page - 1) * size
    const length = Math.max(0, Math.min(size, this.count - start))
    return Array.from({ length }, (_, index) => this.row(start + index, this.dimension.fields))
  }

  /** The whole record with an id that one of the rows has. */
  record(id: string): Row | undefined {
    const index = Number(id.split('-').at(-1))
    const { fields, details } = this.dimension
    return id === `${this.code}-${index}` && index < this.count
      ? this.row(index, { ...fields, ...details })
      : undefined
  }
}
