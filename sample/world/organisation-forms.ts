import { tradeOf, trades, type Trade } from './industries'
import type { CompanyTypeName } from './kinds'
import type { Random } from './random'
import { regionName } from './regions'

interface Naming {
  city: string
  district: string
  brand: string
  trade: string
  shop: string
}

interface Form {
  type: CompanyTypeName
  /** How often it occurs among all organisations. */
  share: number
  name: (naming: Naming) => string
  /** For forms that have an industry of their own. */
  industry?: string
}

const companies: Form[] = [
  { share: 0.46, type: 'limited', name: ({ city, brand, trade }) => `${city}${brand}${trade}有限公司` },
  { share: 0.12, type: 'sole', name: ({ city, brand, trade }) => `${brand}${trade}（${city}）有限公司` },
  { share: 0.08, type: 'unlisted', name: ({ city, brand, trade }) => `${city}${brand}${trade}股份有限公司` },
]

const others: Form[] = [
  { share: 0.03, type: 'listed', name: ({ brand, trade }) => `${brand}${trade}集团股份有限公司` },
  {
    share: 0.12,
    type: 'individual',
    name: ({ city, district, brand, shop }) => `${city}市${district}${brand}${shop}`,
    industry: '6210',
  },
  {
    share: 0.07,
    type: 'partnership',
    name: ({ city, brand }) => `${city}${brand}创业投资合伙企业（有限合伙）`,
    industry: '6731',
  },
  {
    share: 0.04,
    type: 'institution',
    name: ({ city, district, brand }) => `${city}市${district}${brand}中学`,
    industry: '8331',
  },
  { share: 0.03, type: 'lawFirm', name: ({ city, brand }) => `${city}${brand}律师事务所`, industry: '7231' },
  {
    share: 0.03,
    type: 'association',
    name: ({ city, brand }) => `${city}市${brand}青年志愿服务联合会`,
    industry: '9521',
  },
  {
    share: 0.02,
    type: 'foundation',
    name: ({ city, brand }) => `${city}市${brand}公益基金会`,
    industry: '9530',
  },
]

const forms = [...companies, ...others]
const shops = ['小吃店', '咖啡馆', '水果店', '理发店', '五金经营部', '面馆']

/** Trades of ordinary companies; the others belong to one form each. */
const commonTrades = trades.filter(({ code }) => code < '7231')

function pickForm(random: Random) {
  let left = random.next()
  return forms.find(({ share }) => (left -= share) < 0) ?? forms[0]!
}

export const cityName = (city: string) => regionName(city).replace(/市$/, '')

/** What kind of organisation it is, what it does and how it is called. */
export function inventForm(random: Random, region: string, brand: string, onlyCompanies: boolean) {
  const { type, name, industry } = onlyCompanies ? random.pick(companies) : pickForm(random)
  const trade: Trade = industry ? tradeOf(industry) : random.pick(commonTrades)
  const naming = {
    city: cityName(`${region.slice(0, 4)}00`),
    district: regionName(region),
    brand,
    trade: random.pick(trade.names),
    shop: random.pick(shops),
  }
  return { type, trade, name: name(naming) }
}
