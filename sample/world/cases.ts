import { companies, established } from '.'
import { isCompany, lastDayOf, noEntityId, type Company, type Party } from './entities'
import { isFirm, isPublic } from './kinds'
import { personCounts } from './pictured'
import { dayAfter, drawCount, Random, today } from './random'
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
  /** Under which the court enforces its judgement, if it has to. */
  enforcementNumber?: string
}

const holidays = /01-01$|05-0[1-5]$|10-0[1-7]$/

/** Courts don't work at weekends and on holidays. */
function courtDay(date: string, days: number): string {
  const day = dayAfter(date, days)
  return new Date(day).getUTCDay() % 6 && !holidays.test(day) ? day : courtDay(day, 1)
}

/** How many days after it was filed a case is heard and judged, when the judgement is enforced, and who won't pay is listed. */
const daysTo = { hearing: 57, judgement: 95, enforcement: 303, listing: 331, rehearing: 41 }

type Filed = Pick<JudicialCase, 'filed'>
export const heardOn = ({ filed }: Filed) => courtDay(filed, daysTo.hearing)
export const reheardOn = (appealed: string) => courtDay(appealed, daysTo.rehearing)
export const judgedOn = ({ filed }: Filed) => courtDay(filed, daysTo.judgement)
export const enforcedOn = ({ filed }: Filed) => courtDay(filed, daysTo.enforcement)

const provinceSigns =
  '11京12津13冀14晋15蒙21辽22吉23黑31沪32苏33浙34皖35闽36赣37鲁41豫42鄂43湘44粤45桂46琼50渝51川52贵53云54藏61陕62甘63青64宁65新'
const provinceSign = (region: string) => provinceSigns[provinceSigns.indexOf(region.slice(0, 2)) + 2]

/** （2024）浙0110民初4127号; higher courts have fewer digits. */
export const caseNumber = (date: string, region: string, kind: string, random: Random) =>
  `（${date.slice(0, 4)}）${provinceSign(region)}${/终|破/.test(kind) ? region.slice(2, 4) : region.slice(2)}${kind}${random.int(11, 19_800)}号`

const isTrader = (party: Party) => isCompany(party) && !isPublic(party.type)
const isBuilder = (party: Party) => isCompany(party) && /^(48|50)/.test(party.industry)

const causesFor = (plaintiff: Party, defendant: Party, amount = 0) => [
  '买卖合同纠纷',
  '租赁合同纠纷',
  '服务合同纠纷',
  ...(plaintiff.isPerson && amount < 300_000 ? ['劳动争议'] : []),
  ...(isTrader(plaintiff) && isTrader(defendant) ? ['承揽合同纠纷', '追偿权纠纷'] : []),
  ...(isBuilder(plaintiff) ? ['建设工程施工合同纠纷'] : []),
]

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

/** The cases of a company or person, newest first. */
export const casesOf = (party: Party) => byParty.get(party) ?? []
export const findCase = (id: string) => cases.get(id)

/** The judgements that a court has to enforce against somebody. */
const debtsOf = (party: Party) =>
  casesOf(party).filter(
    ({ defendant, enforcementNumber, filed }) =>
      defendant === party && enforcementNumber && courtDay(filed, daysTo.listing) <= lastDayOf(party),
  )

type Span = [from: string, to: string]
const always: Span = ['2012-01-01', today]
const dayAYearAgo = dayAfter(today, -365)

/** When companies go to court: not in their first months, and so that the court judges before their end. */
const spans = new Map<Party, Span>(
  companies.map((company) => {
    const { founded, ended } = company
    const from = founded > always[0] ? dayAfter(founded, 180) : always[0]
    return [company, [from, ended ? dayAfter(ended, -daysTo.judgement - 2) : today]]
  }),
)

/** When both can, if for a year at least or until an end. */
function commonSpan(one: Party, other: Party): Span | undefined {
  const [from, to] = spans.get(one) ?? always
  const [since, until] = spans.get(other) ?? always
  const span: Span = [from > since ? from : since, to < until ? to : until]
  return span[0] < span[1] && span[0] < dayAYearAgo ? span : undefined
}

/** Adds a case with a random course, or with one in which the court has to enforce its judgement. */
function add(
  [plaintiff, defendant]: [Party, Party],
  random: Random,
  isEnforced: boolean,
  more: Partial<JudicialCase> = {},
) {
  const [from, to] = commonSpan(plaintiff, defendant)!
  const last = isEnforced ? dayAfter(to, -daysTo.listing) : to
  const filed = more.filed ?? courtDay(random.date(from, last), 0)
  const region = more.region ?? ((isCompany(defendant) ? defendant : plaintiff) as Company).region
  const appealed = courtDay(filed, random.int(137, 205))
  const isAppealed = random.chance(0.25) && appealed < to
  const hasClaim = isEnforced || isAppealed || random.chance(0.8)
  const amount = hasClaim ? Math.round(10 ** (4 + random.next() * 3.5)) : undefined
  const one: JudicialCase = {
    id: `J${100001 + cases.size}`,
    plaintiff,
    defendant,
    cause: random.pick(causesFor(plaintiff, defendant, amount)),
    amount,
    region,
    filed,
    number: caseNumber(filed, region, '民初', random),
    appeal: isAppealed ? { number: caseNumber(appealed, region, '民终', random), date: appealed } : undefined,
    enforcementNumber:
      amount && (isEnforced || random.chance(0.6))
        ? caseNumber(enforcedOn({ filed }), region, '执', random)
        : undefined,
    ...more,
  }
  cases.set(one.id, one)
  for (const party of [plaintiff, defendant]) byParty.set(party, [...casesOf(party), one])
}

/** The numbers of records that are given and not drawn. */
export const givenCount = (party: Party, code: string) =>
  (isCompany(party) ? party.counts : personCounts[party.name])?.[code]

function countCases(party: Party) {
  const [share, most] = isCompany(party) && isFirm(party.type) ? [0.8, 40] : [0.08, 4]
  const risk = isCompany(party) ? party.risk : 1
  return commonSpan(party, party) ? drawCount(`${party.name} sfaj`, share, most, risk) : 0
}

const parties: Party[] = [...established.persons, ...companies]
/** How many more cases everybody has. */
const open = new Map(parties.map((party) => [party, givenCount(party, 'sfaj') ?? countCases(party)]))
const take = (party: Party) => open.has(party) && open.set(party, Math.max(0, open.get(party)! - 1))

for (const { sides, more } of written) {
  const both = sides.map((name) => parties.find((party) => party.name === name)) as [Party, Party]
  add(both, new Random(more.filed), false, { appeal: undefined, enforcementNumber: undefined, ...more })
  both.forEach(take)
}

/** Some are known for what courts enforce against them. */
const isKnownDebtor = (party: Party) =>
  debtsOf(party).length < (givenCount(party, 'zxz') ?? 0) + (givenCount(party, 'ls') ?? 0)

/** Who has more cases than this has most of them with customers. */
const manyCases = 60

for (const party of open.keys()) {
  const random = new Random(`${party.name} cases`)
  while (open.get(party)) {
    take(party)
    const others = companies.filter((other) => other !== party && open.get(other) && commonSpan(party, other))
    const customer = { id: noEntityId, name: inventPersonName(random), isPerson: true, logo: '' }
    const isKnown = party.isPerson || random.chance(open.get(party)! > manyCases ? 0.1 : 0.7)
    const other = others.length && isKnown ? random.pick(others) : customer
    take(other)
    const debtor = [party, other].find(isKnownDebtor)
    const isSued = debtor ? debtor === party : random.chance(0.5)
    add(isSued ? [other, party] : [party, other], random, !!debtor)
  }
}

for (const own of byParty.values()) own.sort((one, other) => other.filed.localeCompare(one.filed))

export const titleOf = ({ plaintiff, defendant, cause }: JudicialCase) =>
  `${plaintiff.name}与${defendant.name}${cause}`

/** What the courts publish of somebody's cases, by dimension. */
interface Trace {
  /** Of so many cases. */
  share: number
  /** So many days after the case was filed, after its appeal, and for a ruling before the judgement. */
  days: [first: number, appeal?: number, before?: number]
  /** Only of some cases. */
  of?: (subject: Party) => JudicialCase[]
}

const casesIn = (subject: Party, codes: string[]) =>
  codes.flatMap((code) => tracesOf(subject, code).map(({ judicialCase }) => judicialCase))

/** What a court enforces is first open, may be given up for now, and is over in the end. */
const debtsWithout =
  (...codes: string[]) =>
  (subject: Party) =>
    debtsOf(subject).filter((debt) => !casesIn(subject, codes).includes(debt))
const unpaid = (subject: Party) => casesIn(subject, ['zxz', 'zb'])
const settled = (subject: Party) => casesIn(subject, ['ls'])

const traces: Record<string, Trace> = {
  courtLian: { share: 0.8, days: [0] },
  court: { share: 0.4, days: [12] },
  courtNotice: { share: 0.9, days: [daysTo.hearing, daysTo.rehearing] },
  judgement: { share: 0.9, days: [daysTo.judgement, 89, 20] },
  zxz: { share: 0.4, days: [daysTo.enforcement], of: debtsWithout() },
  zb: { share: 0.4, days: [393], of: debtsWithout('zxz') },
  ls: { share: 1, days: [daysTo.enforcement], of: debtsWithout('zxz', 'zb') },
  xzgxfxz: { share: 0.6, days: [317], of: unpaid },
  dishonesty: { share: 0.3, days: [daysTo.listing], of: unpaid },
  justiceAuction: { share: 0.3, days: [450], of: debtsWithout() },
  appointedInquiryEvaluation: { share: 0.1, days: [400], of: unpaid },
  inquiryEvaluation: { share: 0.1, days: [430], of: unpaid },
  xzgxfls: { share: 0.4, days: [317], of: settled },
  dishonestyHistory: { share: 0.2, days: [daysTo.listing], of: settled },
  zbls: { share: 0.2, days: [393], of: settled },
}
export const traceCodes = Object.keys(traces)

export interface CaseTrace {
  judicialCase: JudicialCase
  date: string
  /** The case's own record, that of its appeal, or a paper that came before. */
  stage: 'first' | 'appeal' | 'before'
}

const isWritten = ({ number }: JudicialCase) => written.some(({ more }) => more.number === number)

function tracesIn(judicialCase: JudicialCase, [first, appeal, before]: Trace['days']) {
  const { filed, appeal: appealed } = judicialCase
  const trace = (stage: CaseTrace['stage'], from: string, days: number): CaseTrace => ({
    judicialCase,
    stage,
    date: courtDay(from, days),
  })
  return [
    trace('first', filed, first),
    ...(appealed && appeal ? [trace('appeal', appealed.date, appeal)] : []),
    ...(appealed && before && !isWritten(judicialCase) ? [trace('before', filed, before)] : []),
  ]
}

/** The papers of a kind that somebody's cases left, newest first. */
function findTraces(subject: Party, code: string, { share, days, of = casesOf }: Trace) {
  const possible = of(subject)
    .flatMap((one) => tracesIn(one, days))
    .filter(({ date }) => date <= lastDayOf(subject))
  // Both sides find the same papers. Of what is enforced the newest comes first.
  const isPublished = ({ judicialCase, stage }: CaseTrace) =>
    new Random(`${judicialCase.id} ${code} ${stage}`).chance(share)
  const published = new Set(possible.filter(isPublished))
  const rank = (trace: CaseTrace) =>
    isWritten(trace.judicialCase) ? 0 : of !== casesOf || published.has(trace) ? 1 : 2
  return possible
    .sort((one, other) => rank(one) - rank(other))
    .slice(0, givenCount(subject, code) ?? published.size)
    .sort((one, other) => other.date.localeCompare(one.date))
}

const found = new Map<Party, Record<string, CaseTrace[]>>()

function tracesOf(subject: Party, code: string) {
  const known = found.get(subject) ?? {}
  found.set(subject, known)
  const trace = traces[code]
  return (known[code] ??= trace ? findTraces(subject, code, trace) : [])
}

/** The case and the day that a record of somebody tells of. */
export const traceOf = (subject: Party, code: string, index: number): CaseTrace | undefined =>
  tracesOf(subject, code)[index]

export const lawsuitCount = (party: Party, code: string) =>
  traces[code] ? tracesOf(party, code).length : undefined

/** Which of somebody's records tell of a case. */
export const placesInCase = (judicialCase: JudicialCase, subject: Party, code: string) =>
  tracesOf(subject, code).flatMap((trace, index) => (trace.judicialCase === judicialCase ? index : []))
