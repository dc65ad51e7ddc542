import { established } from '.'
import { enforcedOn, traceOf, type CaseTrace, type JudicialCase } from './cases'
import { isCompany, lastDayOf, noEntityId, type Company, type Party } from './entities'
import { cityName } from './organisation-forms'
import { dayAfter, daysBetween, Random } from './random'
import { fullRegionName, officeName, regionPath } from './regions'
import { inventAddress } from './words'

const { companies, persons } = established

const earliest = '2008-01-01'

/** What the values of one record have in common. The same record always comes out the same. */
export class RecordSource {
  readonly random: Random
  /** The record's own day. Records come newest first. */
  readonly date: string
  /** The district in which it happened. */
  readonly region: string
  /** The district of the company, whose offices register, supervise and tax it. */
  readonly home: string
  /** The case that it belongs to. */
  readonly judicialCase?: JudicialCase
  /** Where in the case it stands. */
  readonly caseStage?: CaseTrace['stage']

  constructor(
    readonly subject: Party,
    readonly code: string,
    readonly index: number,
    count: number,
    /** So many records were written by hand. They come first. */
    written = 0,
    /** The record's own day, if it is one of them; the others are older than this. */
    newest = lastDayOf(subject),
  ) {
    const trace = traceOf(subject, code, index)
    // Both sides of a case find the same record.
    const seed = trace ? `${trace.judicialCase.id} ${trace.stage}` : `${subject.name} ${index}`
    this.random = new Random(`${seed} ${code}`)
    const home = isCompany(subject) ? subject : this.random.pick(companies)
    this.home = home.region
    const first = home.founded > earliest ? home.founded : earliest
    const step = daysBetween(first, newest) / Math.max(1, count - written)
    const steps = index < written ? 0 : index - written + this.random.next()
    const date = dayAfter(newest, -steps * step)
    const region = this.random.chance(0.7) ? home.region : this.random.pick(companies).region
    this.judicialCase = trace?.judicialCase
    this.caseStage = trace?.stage
    this.date = trace?.date ?? date
    this.region = this.judicialCase?.region ?? region
  }

  /** Some days later, as far as that has come, or earlier, as far back as there was a company. */
  daysLater = (days: number) => [dayAfter(this.date, days), lastDayOf(this.subject)].sort()[0]!
  daysEarlier = (days: number) =>
    [dayAfter(this.date, -days), (this.subject as Company).founded ?? ''].sort()[1]!
}

/** Makes the value of one field. */
export type Maker = (source: RecordSource, field: string) => unknown

const drawAmount = (random: Random) => Math.round(10 ** (3.5 + random.next() * 4) * 100) / 100

/** What a company may own or owe, in 万元: less than its capital. */
export const drawWorth = (random: Random, party: Party) =>
  Math.ceil(((isCompany(party) && party.capital) || 100) * random.next())

/** Masked numbers by which users looked people up. Their records give the same ones. */
export const lookedUpBy = new Map<string, string>()

/** Registers know a company by its credit code and a person by an identity number, which comes masked. */
export function partyCode(party: Party) {
  if (isCompany(party)) return party.creditCode
  const known = lookedUpBy.get(party.id)
  if (known) return known
  const random = new Random(`${party.name} number`)
  return `${random.pick(companies).region}${random.int(1955, 1984)}****${random.digits(4)}`
}

/** What the fields of sample records can hold, by kind. */
export const makers = {
  date: ({ date }) => date,
  /** Some weeks after the record's own day, and some years after it. */
  dateAfter: ({ daysLater, random }) => daysLater(random.int(3, 60)),
  dateOfEnd: ({ date, random }) => dayAfter(date, 365 * random.int(1, 5)),

  /** In 元 and in 万元, without the unit. */
  amount: ({ random }) => String(drawAmount(random)),
  caseAmount: ({ judicialCase }) => String(judicialCase!.amount),
  /** What of it nobody has paid yet. */
  unpaidAmount: ({ judicialCase, random }) =>
    String(Math.round(judicialCase!.amount! * random.pick([0.15, 0.4, 0.8, 1, 1]) * 100) / 100),
  amountInWan: ({ random, subject }) => String(drawWorth(random, subject)),

  court: ({ region }) => `${officeName(region)}人民法院`,
  authority: ({ home }) => `${officeName(home)}市场监督管理局`,
  taxOffice: ({ home }) => `国家税务总局${officeName(home)}税务局`,
  customs: ({ home }) => `${cityName(regionPath(home)[1]!)}海关`,
  executionCase: ({ judicialCase }) => judicialCase?.enforcementNumber,
  enforcedOn: ({ judicialCase }) => enforcedOn(judicialCase!),
  number: ({ random }) => random.digits(12),
  /** Some records belong to no case that can be opened. */
  caseId: ({ random, judicialCase }) => (random.chance(0.2) ? noEntityId : judicialCase!.id),

  region: ({ region }) => fullRegionName(region),
  address: ({ region, random }) => fullRegionName(region) + inventAddress(random),

  /** Whose record it is. */
  subject: ({ subject }) => subject.name,
  subjectId: ({ subject }) => subject.id,
  subjectCode: ({ subject }) => partyCode(subject),
  subjectAddress: ({ subject }) => (isCompany(subject) ? subject.address : ''),

  representative: ({ subject }) => (isCompany(subject) && subject.representative?.name) || subject.name,
  representativeCode: ({ subject }) => partyCode((isCompany(subject) && subject.representative) || subject),

  person: ({ random }) => random.pick(persons).name,
  /** Published with its middle hidden. */
  idNumber: ({ home, random }) => `${home}********${random.digits(4)}`,
  company: ({ random }) => random.pick(companies).name,
} satisfies Record<string, Maker>

export type Kind = keyof typeof makers
