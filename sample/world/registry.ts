import { inventCreditCode } from './credit-code'
import type { Company, Party } from './entities'
import { trades } from './industries'
import { companyTypes } from './kinds'
import { maturity, Random, today } from './random'
import { areaCodes, cities, districtsOf, fullRegionName } from './regions'
import { inventAddress } from './words'

export type Details = Partial<Omit<Company, 'id' | 'name' | 'isPerson'>> & {
  /** Latin letters of the brand, for its web addresses. */
  latin?: string
}

const closed = new Set<string>(['注销', '吊销', '撤销'])
const firstEnd = '2021-01-01'
const lastEnd = '2026-02-01'

/** Half of the companies name a mobile phone too. No network has numbers that begin like this. */
function inventMobile(name: string) {
  const random = new Random(`${name} mobile`)
  return random.chance(0.5) ? [`154${random.digits(8)}`] : []
}

/** Where companies and persons come to be. What is not said of a company is drawn from its name. */
export class Registry {
  readonly companies: Company[] = []
  readonly persons: Party[] = []
  private readonly byName = new Map<string, Party>()

  has = (name: string) => this.byName.has(name)

  readonly person = (name: string): Party => {
    const known = this.byName.get(name)
    if (known) return known
    const person = { id: `P${1001 + this.persons.length}`, name, isPerson: true, logo: name[0]! }
    this.persons.push(person)
    this.byName.set(name, person)
    return person
  }

  readonly company = (name: string, { latin, ...details }: Details = {}): Company => {
    const random = new Random(name)
    const type = details.type ?? 'limited'
    const region = details.region ?? random.pick(districtsOf(random.pick(cities)))
    const founded =
      details.founded ?? random.date('2003-01-01', type === 'listed' ? '2014-12-31' : '2025-06-30')
    const size = details.size ?? random.next() ** 2
    const domain = `${latin ?? `lx${random.digits(5)}`}.example.com`
    const inventPhone = () => `${areaCodes[`${region.slice(0, 4)}00`] ?? '010'}-0${random.digits(7)}`

    const company: Company = {
      id: `C${1001 + this.companies.length}`,
      name,
      isPerson: false,
      logo: name.slice(0, 2),
      formerNames: [],
      nameEn: '',
      type,
      status: '在营',
      capital: type === 'individual' || type === 'branch' ? undefined : random.int(1, 50) * 100,
      currency: '人民币',
      founded,
      creditCode: inventCreditCode(random, companyTypes[type].register, region),
      region,
      industry: random.pick(trades).code,
      address: fullRegionName(region) + inventAddress(random),
      phones: [...Array.from({ length: random.int(0, 4) }, inventPhone), ...inventMobile(name)],
      emails: ['service', 'hr', 'office'].slice(0, random.int(0, 3)).map((box) => `${box}@${domain}`),
      website: random.chance(size) ? `www.${domain}` : '',
      insuredStaff: Math.round(size ** 2 * 900 * maturity(founded, today)) + random.int(0, 12),
      honours: [],
      traits: [],
      holdings: [],
      formerHoldings: [],
      staff: [],
      branches: [],
      size,
      risk: random.chance(0.4) ? 0 : random.next(),
      counts: {},
      ...details,
    }
    if (closed.has(company.status))
      company.ended ??= new Random(`${name} end`).date(founded > firstEnd ? founded : firstEnd, lastEnd)
    this.companies.push(company)
    this.byName.set(name, company)
    return company
  }
}
