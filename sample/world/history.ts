import { recordCount } from './counts'
import { lastDayOf, noEntityId, rounded, type Company, type Holding } from './entities'
import { daysBetween, Random } from './random'
import { fullRegionName } from './regions'
import { inventAddress, inventPersonName } from './words'

/** A company as it was registered at some time: what it did beside its trade, and who wrote to the registry. */
export type Registered = Company & { sideline: string; contact: string }

const sidelines = ['会议及展览服务', '货物进出口', '普通货物仓储服务', '包装材料及制品销售', '机械设备租赁']

const randomOn = (date: string, { name }: Company) => new Random(`${name} ${date}`)
const sharesOf = (holdings: Holding[]) => holdings.reduce((sum, { share }) => sum + share, 0)

/** What was registered before a change of each kind. */
const earlier = {
  名称变更: ({ name, formerNames }) => ({ name: formerNames[formerNames.indexOf(name) + 1]! }),
  /** Those who stayed had what the others didn't have. */
  投资人变更({ holdings, formerHoldings }, date) {
    const left = formerHoldings.filter(({ until }) => until === date)
    const [first, ...others] = holdings.filter(({ since = '' }) => since < date)
    const rest = sharesOf(holdings) - sharesOf(left)
    const part = rest / sharesOf([first!, ...others])
    const stayed = others.map((holding) => ({ ...holding, share: rounded(holding.share * part) }))
    return { holdings: [{ ...first!, share: rounded(rest - sharesOf(stayed)) }, ...stayed, ...left] }
  },
  经营范围变更: ({ sideline }) => ({ sideline: sidelines[(sidelines.indexOf(sideline) + 1) % 5]! }),
  住所变更: (company, date) => ({
    address: fullRegionName(company.region) + inventAddress(randomOn(date, company)),
  }),
  联络员备案: (company, date) => ({ contact: inventPersonName(randomOn(date, company)) }),
  注册资本变更: ({ capital }) => ({ capital: Number((capital! * 0.8).toPrecision(2)) }),
  /** Whoever represents the company stands first and stays. */
  高级职员变更(company, date) {
    const random = randomOn(date, company)
    const place = random.int(1, company.staff.length - 1)
    const person = { id: noEntityId, name: inventPersonName(random), isPerson: true, logo: '' }
    return { staff: company.staff.with(place, { ...company.staff[place]!, person }) }
  },
} satisfies Record<string, (then: Registered, date: string) => Partial<Registered>>

export type Item = keyof typeof earlier

/** When a company changed what, newest first. Its holders say when shares changed hands. */
function datesOf(company: Company) {
  const { name, founded, formerNames, holdings, formerHoldings, staff, capital } = company
  const days = [...holdings, ...formerHoldings].flatMap(({ since = '', until = '' }) => [since, until])
  const trades = [...new Set(days)].filter((day) => day > founded)
  const last = lastDayOf(company)
  const most = Math.floor(daysBetween(founded, last) / 80)
  const count = Math.min(recordCount(company, 'companyIndustryCommerceChange'), most) - trades.length
  const random = new Random(`${name} registered`)
  const others = Array.from({ length: Math.max(formerNames.length, count) }, () => random.date(founded, last))
  // Who has neither capital nor staff can't change them.
  const usual = Object.keys(earlier).slice(2, 5 + Number(!!capital) + Number(!!staff.length))
  const middle = Math.floor((others.length - formerNames.length) / 2)
  const itemOf = (index: number) => (formerNames[index - middle] ? '名称变更' : usual[index % usual.length])
  return [
    ...trades.map((date) => ({ date, item: '投资人变更' as Item })),
    ...others.sort().map((date, index) => ({ date, item: itemOf(index) as Item })),
  ].sort((one, other) => other.date.localeCompare(one.date))
}

const histories = new Map<Company, { date: string; item: Item; before: Registered; after: Registered }[]>()

/** What a company changed in its registration, newest first. */
export function historyOf(company: Company) {
  const known = histories.get(company)
  if (known) return known
  let then: Registered = { ...company, sideline: '', contact: inventPersonName(randomOn('', company)) }
  const history = datesOf(company).map((change) => {
    const after = then
    then = { ...after, ...earlier[change.item](after, change.date) }
    return { ...change, before: then, after }
  })
  histories.set(company, history)
  return history
}

/** The company as it was registered at the end of a year, and how much of its capital was paid: a fifth each year. */
export const companyIn = (company: Company, year: number) => ({
  ...(historyOf(company).findLast(({ date }) => parseInt(date) > year)?.before ?? company),
  paidPart: Math.min(1, (year - parseInt(company.founded) + 1) / 5),
})
