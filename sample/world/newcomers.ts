import { cityName } from './organisation-forms'
import { Random } from './random'
import { districtsOf } from './regions'
import type { Registry } from './registry'
import { trades } from './industries'
import { inventBrand, inventPersonName } from './words'

const count = 360

/** Hangzhou and Ningbo twice, the rest of Zhejiang, and a few cities around. */
const cities = '330100 330100 330200 330200 330300 330400 330500 330600 330700 320500 310100 340100'.split(
  ' ',
)
const capitals = [50, 100, 200, 500, 800, 1000, 1000, 1200, 2000, 2000, 3000, 5000, 8000]
const makers = trades.filter(({ code }) => code > '14' && code < '40')

/** Young companies, most of them manufacturers of the east: a search by several conditions finds some. */
export function addNewcomers(registry: Registry) {
  for (let number = 0, added = 0; added < count; number++) {
    const random = new Random(`newcomer ${number}`)
    const region = random.pick(districtsOf(random.pick(cities)))
    const brand = inventBrand(random)
    const trade = random.pick(random.chance(0.75) ? makers : trades.slice(0, 14))
    const name = `${cityName(`${region.slice(0, 4)}00`)}${brand.name}${random.pick(trade.names)}有限公司`
    const head = inventPersonName(random)
    if (registry.has(name) || registry.has(head)) continue
    const founder = registry.person(head)
    registry.company(name, {
      region,
      latin: brand.latin,
      logo: brand.name,
      industry: trade.code,
      capital: random.pick(capitals),
      founded: random.date('2020-01-01', '2025-12-31'),
      representative: founder,
      holdings: [{ holder: founder, share: 100 }],
      traits: random.chance(0.5) ? ['小微企业'] : [],
      size: random.next() * 0.7,
      risk: random.chance(0.6) ? 0 : random.next() * 0.6,
    })
    added++
  }
}
