import { companies, established } from '.'
import { recordCount } from './counts'
import { isCompany, lastDayOf, noEntityId, type Company, type Party } from './entities'
import { dayAfter, Random, today } from './random'
import { inventPersonName } from './words'

/** A dispute before the courts. Both sides have it among their cases. */
export interface JudicialCase {
  id: string
  plaintiff: Party
  defendant: Party
  cause: string
  /** In 元. */
  amount?: number
  /** The district whose court decides. */
  region: string
  filed: string
  number: string
  appeal?: { number: string; date: string }
  /** How the court enforces its judgement, if it has to. */
  enforcementNumber: string
}

const daysToEnforcement = 303

/** The day on which the court took up a case once more, to enforce its judgement. */
export const enforcedOn = ({ filed }: Pick<JudicialCase, 'filed'>) => dayAfter(filed, daysToEnforcement)

const provinceSigns =
  '11京12津13冀14晋15蒙21辽22吉23黑31沪32苏33浙34皖35闽36赣37鲁41豫42鄂43湘44粤45桂46琼50渝51川52贵53云54藏61陕62甘63青64宁65新'
const provinceSign = (region: string) => provinceSigns[provinceSigns.indexOf(region.slice(0, 2)) + 2]

/** （2024）浙0110民初4127号; higher courts have fewer digits. */
export const caseNumber = (date: string, region: string, kind: string, random: Random) =>
  `（${date.slice(0, 4)}）${provinceSign(region)}${/终|破/.test(kind) ? region.slice(2, 4) : region.slice(2)}${kind}${random.int(11, 9800)}号`

const causes = [
  '买卖合同纠纷',
  '承揽合同纠纷',
  '建设工程施工合同纠纷',
  '租赁合同纠纷',
  '服务合同纠纷',
  '侵害发明专利权纠纷',
  '金融借款合同纠纷',
  '追偿权纠纷',
]

const causesWithPersons = ['劳动争议', '买卖合同纠纷', '租赁合同纠纷', '服务合同纠纷']

/** The first cases of the company that the look of the app is judged by. */
const written: {
  sides: [plaintiff: string, defendant: string]
  more: Partial<JudicialCase> & Pick<JudicialCase, 'filed' | 'region'>
}[] = [
  {
    sides: ['杭州珩渡智能装备股份有限公司', '浙江珩渡供应链管理有限公司'],
    more: {
      cause: '承揽合同纠纷',
      amount: 486_200,
      region: '330782',
      filed: '2024-11-07',
      number: '（2024）浙0782民初11508号',
    },
  },
  {
    sides: ['峤原新能源集团股份有限公司', '杭州珩渡智能装备股份有限公司'],
    more: {
      cause: '买卖合同纠纷',
      amount: 2_974_812,
      region: '330110',
      filed: '2024-03-18',
      number: '（2024）浙0110民初4127号',
      appeal: { number: '（2024）浙01民终8836号', date: '2024-08-02' },
      enforcementNumber: '（2025）浙0110执2316号',
    },
  },
  {
    sides: ['闻叙宁', '杭州珩渡智能装备股份有限公司'],
    more: {
      cause: '股东知情权纠纷',
      region: '330110',
      filed: '2022-08-09',
      number: '（2022）浙0110民初9063号',
      appeal: { number: '（2023）浙01民终1274号', date: '2023-02-16' },
    },
  },
]

const cases = new Map<string, JudicialCase>()
const byParty = new Map<Party, JudicialCase[]>()

function add(plaintiff: Party, defendant: Party, random: Random, more: Partial<JudicialCase> = {}) {
  const side = isCompany(defendant) ? defendant : (plaintiff as Company)
  const latestFounded = [plaintiff, defendant]
    .map((party) => (isCompany(party) ? party.founded : ''))
    .sort()
    .at(-1)!
  const firstDay = latestFounded > '2012' ? latestFounded : '2012-01-01'
  const lastDay = [plaintiff, defendant].map(lastDayOf).sort()[0]!
  const filed = more.filed ?? random.date(firstDay, lastDay)
  const region = more.region ?? side.region
  const isAppealed = random.chance(0.25)
  const appealed = dayAfter(filed, random.int(150, 260))
  const one: JudicialCase = {
    id: `J${100001 + cases.size}`,
    plaintiff,
    defendant,
    cause: random.pick(plaintiff.isPerson || defendant.isPerson ? causesWithPersons : causes),
    amount: random.chance(0.8) || isAppealed ? Math.round(10 ** (4 + random.next() * 3.5)) : undefined,
    region,
    filed,
    number: caseNumber(filed, region, '民初', random),
    appeal:
      isAppealed && appealed < today
        ? { number: caseNumber(appealed, region, '民终', random), date: appealed }
        : undefined,
    enforcementNumber: caseNumber(enforcedOn({ filed }), region, '执', random),
    ...more,
  }
  cases.set(one.id, one)
  for (const party of [plaintiff, defendant]) byParty.set(party, [...(byParty.get(party) ?? []), one])
}

/** How many more cases each company has. */
const open = new Map(companies.map((company) => [company, recordCount(company, 'sfaj')]))
const take = (party: Party) => isCompany(party) && open.set(party, Math.max(0, (open.get(party) ?? 0) - 1))

const named = (name: string) =>
  [...companies, ...established.persons].find((party) => party.name === name) ?? {
    id: noEntityId,
    name,
    isPerson: true,
    logo: name[0]!,
  }

for (const { sides, more } of written) {
  const [plaintiff, defendant] = sides.map(named) as [Party, Party]
  add(plaintiff, defendant, new Random(more.filed), { appeal: undefined, ...more })
  take(plaintiff)
  take(defendant)
}

/** Who has more cases than this has most of them with customers. */
const manyCases = 60

const haveMet = (one: Company, other: Company) =>
  one.founded < lastDayOf(other) && other.founded < lastDayOf(one)

for (const company of companies) {
  const random = new Random(`${company.name} cases`)
  while (open.get(company)) {
    take(company)
    const others = companies.filter(
      (other) => other !== company && open.get(other) && haveMet(company, other),
    )
    const stranger = { id: noEntityId, name: inventPersonName(random), isPerson: true, logo: '' }
    const known = new Random(`${company.name} ${stranger.name}`)
    const outsider = known.chance(0.5) ? known.pick(established.persons) : stranger
    const isKnown = random.chance((open.get(company) ?? 0) > manyCases ? 0.1 : 0.7)
    const other = others.length && isKnown ? random.pick(others) : outsider
    take(other)
    if (random.chance(0.5)) add(company, other, random)
    else add(other, company, random)
  }
}

for (const own of byParty.values()) own.sort((one, other) => other.filed.localeCompare(one.filed))

/** The cases of a company or person, newest first. */
export const casesOf = (party: Party) => byParty.get(party) ?? []
export const findCase = (id: string) => cases.get(id)

export const titleOf = ({ plaintiff, defendant, cause }: JudicialCase) =>
  `${plaintiff.name}与${defendant.name}${cause}`

/** What a case leaves behind in a company's records, by dimension, and how many days after it was filed. */
interface Trace {
  days: number
  /** An appeal leaves another one, so many days after it. */
  daysAfterAppeal?: number
  isEnforced?: true
  /** Older cases have left the past records. */
  isPast?: true
}

const traces: Record<string, Trace> = {
  courtLian: { days: 0 },
  caseSfxz: { days: 20 },
  caseSfxzHistory: { days: 20, isPast: true },
  courtNotice: { days: 57, daysAfterAppeal: 41 },
  court: { days: 12 },
  judgement: { days: 95, daysAfterAppeal: 89 },
  zxz: { days: daysToEnforcement, isEnforced: true },
  ls: { days: daysToEnforcement, isEnforced: true, isPast: true },
  xzgxfxz: { days: 340, isEnforced: true },
  xzgxfls: { days: 340, isEnforced: true, isPast: true },
  dishonesty: { days: 360, isEnforced: true },
  dishonestyHistory: { days: 360, isEnforced: true, isPast: true },
  appointedInquiryEvaluation: { days: 400, isEnforced: true },
  inquiryEvaluation: { days: 430, isEnforced: true },
  zb: { days: 480, isEnforced: true },
  bankruptcyOpenCase: { days: 500, isEnforced: true },
  zbls: { days: 480, isEnforced: true, isPast: true },
}
export const traceCodes = Object.keys(traces)

/** How many records of a kind the cases of a person left. Those of a company are counted elsewhere. */
export function lawsuitCount(party: Party, code: string) {
  const trace = traces[code]
  if (!trace || trace.isEnforced || isCompany(party)) return 0
  return casesOf(party).filter(({ filed }) => filed <= dayAfter(today, -trace.days)).length
}

export interface CaseTrace {
  judicialCase: JudicialCase
  date: string
  /** The case's own record, that of its appeal, or one of the papers that came before. */
  stage: 'first' | 'appeal' | 'before'
}

const isWritten = ({ judicialCase }: CaseTrace) =>
  written.some(({ more }) => more.number === judicialCase.number)

/** The records of a kind that a party's cases left, newest first. */
function findTraces(subject: Party, { days, daysAfterAppeal, isEnforced, isPast }: Trace, count: number) {
  const pool = casesOf(subject).filter(
    ({ defendant, amount }) => !isEnforced || (defendant === subject && amount),
  )
  const ordered = isPast ? [...pool].reverse() : pool
  const hasHappened = ({ date }: CaseTrace) => date <= lastDayOf(subject)
  const own = ordered
    .map((one): CaseTrace => ({ judicialCase: one, date: dayAfter(one.filed, days), stage: 'first' }))
    .filter(hasHappened)
  const appeals = ordered
    .flatMap((one): CaseTrace[] =>
      one.appeal && daysAfterAppeal
        ? [{ judicialCase: one, date: dayAfter(one.appeal.date, daysAfterAppeal), stage: 'appeal' }]
        : [],
    )
    .filter(hasHappened)
  // The cases that are known best come first.
  const found = [...own, ...appeals]
    .sort((one, other) => (isPast ? 0 : Number(isWritten(other)) - Number(isWritten(one))))
    .slice(0, count)
  // Before the paper stand others, since the case was filed. A judgement is enforced once.
  const missing = own.length && !isEnforced ? count - found.length : 0
  const rounds = Math.ceil(missing / own.length) + 1
  for (let index = 0; index < missing; index++) {
    const { judicialCase } = own[index % own.length]!
    const round = Math.floor(index / own.length) + 1
    found.push({
      judicialCase,
      date: dayAfter(judicialCase.filed, days * (1 - round / rounds)),
      stage: 'before',
    })
  }
  return found.sort((one, other) => other.date.localeCompare(one.date))
}

const found = new Map<string, CaseTrace[]>()

function tracesOf(subject: Party, code: string, count: number) {
  const trace = traces[code]
  if (!trace) return []
  const key = `${subject.id} ${subject.name} ${code} ${count}`
  if (!found.has(key)) found.set(key, findTraces(subject, trace, count))
  return found.get(key)!
}

/** The case and the day that a record of a company tells of. */
export const traceOf = (subject: Party, code: string, index: number, count: number): CaseTrace | undefined =>
  tracesOf(subject, code, count)[index]

/** Which of a company's records tell of a case. */
export const placesInCase = (judicialCase: JudicialCase, subject: Party, code: string, count: number) =>
  tracesOf(subject, code, count).flatMap((trace, index) => (trace.judicialCase === judicialCase ? index : []))
