import { lastDayOf, type Company, type Holding, type Party, type Post } from './entities'
import { isFirm, isPublic, statuses, type CompanyTypeName } from './kinds'
import { cityName, inventForm } from './organisation-forms'
import { Random, today } from './random'
import { cities, districtsOf } from './regions'
import type { Registry } from './registry'
import { inventBrand, inventPersonName } from './words'

const personCount = 420
const companyCount = 300

/** From the third on they are for small companies. */
const technicalHonours = ['高新技术企业', '专精特新', '科技型中小企业', '瞪羚企业']
const usualTraits = ['进出口企业', '一般纳税人', '小微企业']
const titles = '董事 董事 监事 总经理 财务负责人 副总经理'.split(' ')
const stockTitles = '董事 董事 监事 董事会秘书 独立董事 总经理 财务负责人 副总经理 监事会主席'.split(' ')

/** Sums that companies like to register, in 万. */
const capitals = [10, 50, 100, 100, 200, 500, 500, 1000, 1000, 2000, 3000, 5000, 10_000, 30_000]

function inventCapital(random: Random, type: CompanyTypeName, size: number) {
  if (type === 'individual') return undefined
  if (type === 'listed') return random.int(12, 180) * 1000
  return capitals[Math.floor((size + random.next()) * 0.5 * capitals.length)]
}

function inventSize(random: Random, type: CompanyTypeName) {
  if (type === 'listed') return 0.8 + random.next() * 0.2
  return isFirm(type) ? random.next() ** 2 : random.next() * 0.15
}

/** Companies and persons that nobody wrote by hand. */
class Inventor {
  private readonly persons: Party[] = []
  /** Companies that may hold others: those invented before, so that nobody holds himself. */
  private readonly holders: Company[] = []

  constructor(private readonly registry: Registry) {
    const random = new Random('persons')
    while (this.persons.length < personCount) {
      const name = inventPersonName(random)
      if (!registry.has(name)) this.persons.push(registry.person(name))
    }
  }

  /** A few of the persons have many companies, most have one or two. */
  private pickPerson = (random: Random) =>
    this.persons[Math.floor(random.next() ** 1.6 * this.persons.length)]!

  private inventHoldings(random: Random, { type, size }: Company): Holding[] {
    const count = type === 'sole' ? 1 : random.int(2, 3 + Math.round(size * 9))
    const holders = new Set<Party>()
    while (holders.size < count)
      holders.add(
        random.chance(0.25) && this.holders.length && holders.size
          ? random.pick(this.holders)
          : this.pickPerson(random),
      )
    let left = 100
    return [...holders].map((holder, index) => {
      const part = Math.max(1, Math.round(left * (0.35 + random.next() * 0.4)) - 1)
      // Whoever comes later gets something too.
      const share = index === count - 1 ? left : Math.min(part, left - (count - 1 - index))
      left -= share
      return { holder, share }
    })
  }

  private inventStaff(random: Random, head: Party, { type, size }: Company): Post[] {
    const count = random.int(type === 'listed' ? 5 : 1, 2 + Math.round(size * 9))
    const others = new Set<Party>()
    while (others.size < count) {
      const person = this.pickPerson(random)
      if (person !== head) others.add(person)
    }
    const usual = type.endsWith('listed') ? stockTitles : titles
    const posts = count > 2 ? usual : ['监事', '财务负责人']
    return [...others].map((person, index) => ({ person, title: posts[index % posts.length]! }))
  }

  private inventBranches(random: Random, { name, logo, industry, founded, region }: Company) {
    const places = cities.filter((city) => city.slice(0, 4) !== region.slice(0, 4))
    return random.take(places, random.int(1, 4)).map((city) =>
      this.registry.company(`${name}${cityName(city)}分公司`, {
        type: 'branch',
        logo,
        industry,
        region: random.pick(districtsOf(city)),
        founded: random.date(founded, today),
        representative: this.pickPerson(random),
        size: 0.05,
        risk: 0,
      }),
    )
  }

  /** An organisation of any kind, or with a given brand a plain company; nothing when the name is taken. */
  company(seed: string, givenBrand?: string): Company | undefined {
    const random = new Random(seed)
    const region = random.pick(districtsOf(random.pick(cities)))
    const invented = inventBrand(random)
    const brand = givenBrand ?? invented.name
    const { type, trade, name } = inventForm(random, region, brand, !!givenBrand)
    if (this.registry.has(name)) return undefined

    const isCommercial = isFirm(type)
    const canFail = isCommercial && type !== 'listed'
    const size = inventSize(random, type)
    // Who heads a school or a foundation runs no business.
    const head = isPublic(type) ? this.registry.person(inventPersonName(random)) : this.pickPerson(random)
    const takeFitting = (names: string[]) =>
      random.take(size < 0.5 ? names : names.slice(0, 2), random.int(0, 2))
    const company = this.registry.company(name, {
      type,
      region,
      size,
      industry: trade.code,
      latin: givenBrand ? undefined : invented.latin,
      logo: random.chance(size) ? `/static/logo/ent-${random.int(2, 12)}.svg` : brand,
      status: canFail && random.chance(0.25) ? random.pick(statuses) : isPublic(type) ? '正常' : '在营',
      capital: inventCapital(random, type, size),
      representative: head,
      honours: trade.isTechnical && isCommercial ? takeFitting(technicalHonours) : [],
      traits: isCommercial ? takeFitting(usualTraits) : [],
      formerNames: isCommercial && random.chance(0.2) ? [name.replace(brand, inventBrand(random).name)] : [],
    })
    if (!isCommercial && type !== 'partnership') return company

    company.holdings = this.inventHoldings(random, company)
    if (isCommercial) {
      company.staff = this.inventStaff(random, head, company)
      // Some bought their shares from others, who left.
      const strangers = this.persons.filter((one) => !company.holdings.some(({ holder }) => holder === one))
      company.formerHoldings = company.holdings.slice(1, 1 + random.int(0, 3)).map((buyer) => {
        const until = (buyer.since = random.date(company.founded, lastDayOf(company)))
        return { holder: random.pick(strangers), share: random.int(1, 40), until }
      })
    }
    if (givenBrand) return company
    if (size > 0.8) company.branches = this.inventBranches(random, company)
    if (!company.ended) this.holders.push(company)
    return company
  }
}

/** So many companies answer to the brand of the pictured one. */
const wantedHits = 126
const hasBrand = ({ name, representative }: Company) => `${name}${representative?.name}`.includes('珩渡')

export function addInvented(registry: Registry) {
  const inventor = new Inventor(registry)
  const add = (count: number, seed: string, brand?: string) => {
    for (let number = 0, added = 0; added < count; number++)
      if (inventor.company(`${seed} ${number}`, brand)) added++
  }
  add(companyCount, 'company')
  add(wantedHits - registry.companies.filter(hasBrand).length, 'namesake', '珩渡')
}
