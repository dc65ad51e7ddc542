import { established } from '.'
import { caseNumber, enforcedOn, titleOf, traceOf, type CaseTrace, type JudicialCase } from './cases'
import { isCompany, lastDayOf, noEntityId, type Company, type Party } from './entities'
import { dayAfter, daysBetween, Random } from './random'
import { fullRegionName, officeName, regionName } from './regions'
import { inventAddress, inventPersonName } from './words'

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
  private readonly parties = new Map<string, Party>()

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
    this.random = new Random(`${subject.name} ${code} ${index}`)
    const home = isCompany(subject) ? subject : this.random.pick(companies)
    this.home = home.region
    const first = home.founded > earliest ? home.founded : earliest
    const step = daysBetween(first, newest) / Math.max(1, count - written)
    const steps = index < written ? 0 : index - written + this.random.next()
    const date = dayAfter(newest, -steps * step)
    const region = this.random.chance(0.7) ? home.region : this.random.pick(companies).region
    const trace = traceOf(subject, code, index, count)
    this.judicialCase = trace?.judicialCase
    this.caseStage = trace?.stage
    this.date = trace?.date ?? date
    this.region = this.judicialCase?.region ?? region
  }

  /** Some days later, as far as that has come, or earlier, as far back as there was a company. */
  daysLater = (days: number) => [dayAfter(this.date, days), lastDayOf(this.subject)].sort()[0]!
  daysEarlier = (days: number) =>
    [dayAfter(this.date, -days), (this.subject as Company).founded ?? ''].sort()[1]!

  /** The party that a field names; the fields for its id and type speak of the same one. */
  party(field: string): Party {
    const role = field.replace(/(Name|Id|Type)$/, '')
    const known = this.parties.get(role)
    if (known) return known
    const party = this.sideOfCase(role) ?? this.pickParty()
    this.parties.set(role, party)
    return party
  }

  private sideOfCase(role: string) {
    if (/^(plaintiff|accuser|applicant|application)/i.test(role)) return this.judicialCase?.plaintiff
    return /^(defendant|respondent)/i.test(role) ? this.judicialCase?.defendant : undefined
  }

  private pickParty(): Party {
    const { random } = this
    if (random.chance(0.15))
      return { id: noEntityId, name: inventPersonName(random), isPerson: true, logo: '' }
    return random.pick<Party>(random.chance(0.75) ? companies : persons)
  }
}

/** Makes the value of one field. */
export type Maker = (source: RecordSource, field: string) => unknown

const invented =
  (kind: string): Maker =>
  ({ date, region, random }) =>
    caseNumber(date, region, kind, random)

/** The number that the case bore on that day. */
function civilCase(source: RecordSource) {
  const { judicialCase, date } = source
  if (!judicialCase) return invented('民初')(source, '')
  const { appeal, number } = judicialCase
  return appeal && date > appeal.date ? appeal.number : number
}

const drawAmount = (random: Random) => Math.round(10 ** (3.5 + random.next() * 4) * 100) / 100

/** What a record's case is about, in 元; a record without a case has an amount of its own. */
const claimOf = ({ judicialCase, subject, code, index }: RecordSource) =>
  judicialCase?.amount ?? drawAmount(new Random(`${subject.name} ${code} ${index} claim`))

/** Masked numbers by which users looked people up. Their records give the same ones. */
export const lookedUpBy = new Map<string, string>()

/** Registers know a company by its credit code and a person by an identity number, which comes masked. */
export function partyCode(party: Party) {
  if (isCompany(party)) return party.creditCode
  const known = lookedUpBy.get(party.id)
  if (known) return known
  const random = new Random(`${party.name} number`)
  return `${random.pick(companies).region}${random.int(1955, 1999)}****${random.digits(4)}`
}

/** What the fields of sample records can hold, by kind. */
export const makers = {
  date: ({ date }) => date,
  /** Some weeks after the record's own day, and some years after it. */
  dateAfter: ({ daysLater, random }) => daysLater(random.int(3, 60)),
  dateOfEnd: ({ date, random }) => dayAfter(date, 365 * random.int(1, 5)),
  year: ({ date }) => date.slice(0, 4),

  /** In 元 and in 万元, without the unit. */
  amount: ({ random }) => String(drawAmount(random)),
  caseAmount: (source) => String(claimOf(source)),
  /** What of it nobody has paid yet. */
  unpaidAmount: (source) =>
    String(Math.round(claimOf(source) * source.random.pick([0.15, 0.4, 0.8, 1, 1]) * 100) / 100),
  amountInWan: ({ random }) => String(random.int(5, 900) * 10),
  count: ({ random }) => random.int(1, 60),

  court: ({ region }) => `${officeName(region)}人民法院`,
  authority: ({ home }) => `${officeName(home)}市场监督管理局`,
  taxOffice: ({ home }) => `国家税务总局${officeName(home)}税务局`,
  civilCase,
  executionCase: (source) => source.judicialCase?.enforcementNumber ?? invented('执')(source, ''),
  enforcedOn: ({ judicialCase, date }) => (judicialCase ? enforcedOn(judicialCase) : date),
  caseCause: ({ judicialCase }) => judicialCase?.cause ?? '买卖合同纠纷',
  /** 甲公司与乙公司买卖合同纠纷 */
  caseTitle: ({ judicialCase, subject }) =>
    judicialCase ? titleOf(judicialCase) : `${subject.name}合同纠纷`,
  decision: ({ date, home, random }) =>
    `${regionName(home)[0]}市监处罚〔${date.slice(0, 4)}〕${random.int(3, 990)}号`,
  number: ({ random }) => random.digits(12),
  /** Some records belong to no case that can be opened. */
  caseId: ({ random, judicialCase }) => (random.chance(0.2) ? undefined : judicialCase?.id) ?? noEntityId,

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
  company: ({ random }) => random.pick(companies).name,
  /** Another company or person; one in seven has no page. */
  party: (source, field) => source.party(field).name,
  partyId: (source, field) => source.party(field).id,
  partyType: (source, field) => (source.party(field).isPerson ? 'per' : 'ent'),
} satisfies Record<string, Maker>

export type Kind = keyof typeof makers
