import { recordsOf } from './dimensions'
import { companies } from './world'
import { staffOf, type Company } from './world/entities'
import { industryPath, tradeOf } from './world/industries'
import { companyTypes, type CompanyStatus, type CompanyTypeName } from './world/kinds'
import { regionPath } from './world/regions'

/** A description of customers as it arrives: only what was chosen, lists joined by commas. */
export type Description = Record<string, string>

const listOf = (text: string) => text.split(/[,，]/).map((part) => part.trim())
const namesOneOf = (text: string, words: string) =>
  listOf(words).some((word) => word && text.toUpperCase().includes(word.toUpperCase()))

const within = (value: number | undefined, range: string) => {
  const [low, high] = range.split('￥')
  return value !== undefined && (!low || value >= Number(low)) && (!high || value <= Number(high))
}

const twoDigits = (part: string) => part.padStart(2, '0')
const toDay = (date: string) => date.split('-').map(twoDigits).join('-')

function yearsAgo(years: string) {
  const day = new Date()
  day.setFullYear(day.getFullYear() - Number(years))
  return toDay([day.getFullYear(), day.getMonth() + 1, day.getDate()].join('-'))
}

/** Both ends are dates or numbers of years before today. */
function isFoundedWithin(founded: string, range: string) {
  const [from, to] = range.split('￥').map((end) => end && (end.includes('-') ? toDay(end) : yearsAgo(end)))
  return (!from || founded >= from) && (!to || founded <= to)
}

function unknown(field: string, value: string): never {
  throw new Error(`The sample backend knows no ${field} "${value}"`)
}

const isMobile = (phone: string) => /^1\d{10}$/.test(phone)

const reachedBy: Record<string, (company: Company) => boolean> = {
  has_lianxi_email: ({ emails }) => emails.length > 0,
  has_lianxi_phone: ({ phones }) => phones.some(isMobile),
  has_lianxi_tel: ({ phones }) => !phones.every(isMobile),
}

function isReachedBy(company: Company, way: string) {
  const ways = Object.values(reachedBy)
  if (way === 'all') return ways.every((isReached) => isReached(company))
  if (way === 'has_keys') return ways.some((isReached) => isReached(company))
  return (reachedBy[way] ?? unknown('contact', way))(company)
}

const statusCodes: Record<CompanyStatus, string> = {
  在营: '1',
  正常: '1',
  临时: '6',
  注销: '3',
  吊销: '2',
  撤销: '5',
  停业: '8',
  迁出: '4',
  清算: '9_04',
  待迁入: '9_02',
  经营期限届满: '9_03',
  拟注销: '9_06',
  正在注销: '9_07',
  非正常户: '30',
  其他: '9',
}

/** The official codes under which a type is counted: its form, and who owns it. */
const typeCodes: Partial<Record<CompanyTypeName, string[]>> = {
  limited: ['1100', '1130'],
  sole: ['1100', '1151'],
  owned: ['1100', '1152'],
  unlisted: ['1200', '1222'],
  listed: ['1200', '1212'],
  branch: ['2200'],
  partnership: ['4533'],
  individual: ['9999'],
}

/** Enterprises of the mainland have plain numbers as codes. */
function organisationCode({ type }: Company) {
  const { code } = companyTypes[type]
  return /^\d/.test(code) ? 'A' : code
}

const scaleOf = (company: Company) => (staffOf(company) >= 300 ? '1' : staffOf(company) >= 50 ? '2' : '3')

const answers = (isSo: (company: Company) => boolean) => (company: Company, answer: string) =>
  isSo(company) === (answer === '1')
const hasRecords = (code: string, least = 1) => answers((company) => recordsOf(company, code).count >= least)
const hasAppWith = (field: string) =>
  answers((company) =>
    recordsOf(company, 'propertyApp')
      .page()
      .some((row) => row[field]),
  )
const hasWebsite = answers(({ website }) => Boolean(website))

const fits: Record<string, (company: Company, wanted: string) => boolean> = {
  contact: isReachedBy,
  entname: ({ name }, words) => namesOneOf(name, words),
  dom: ({ address }, words) => namesOneOf(address, words),
  opscope: ({ industry }, words) => namesOneOf(tradeOf(industry).scope, words),
  nicid: ({ industry }, codes) => industryPath(industry).some(({ code }) => listOf(codes).includes(code)),
  regionid: ({ region }, codes) => regionPath(region).some((code) => listOf(codes).includes(code)),
  regcap: ({ capital }, range) => within(capital, range),
  esdate: ({ founded }, range) => isFoundedWithin(founded, range),
  status: ({ status }, codes) => listOf(codes).includes(statusCodes[status]),
  enttype: ({ type }, codes) => Boolean(typeCodes[type]?.some((code) => listOf(codes).includes(code))),
  orgtype: (company, codes) => listOf(codes).includes(organisationCode(company)),
  enterprise_scale: (company, scale) => scaleOf(company) === scale,
  has_sm_ent: answers(({ traits }) => traits.includes('小微企业')),
  ygrs: (company, range) => within(staffOf(company), range),
  // The sample's listed companies are all on the main board.
  available_version: ({ type }, board) => type === 'listed' && board === '1',
  has_jobinfo: hasRecords('job'),
  has_bid_notice: hasRecords('managementBidNotice'),
  // Of many tenders one was won, and of many patents one is pledged.
  has_bid_win: hasRecords('managementBidNotice', 5),
  has_ipr: hasRecords('propertyPatent', 30),
  has_ip_tminfo: hasRecords('propertyTm'),
  has_ip_patent: hasRecords('propertyPatent'),
  has_soft_copyright: hasRecords('propertyCopyrightSoftware'),
  has_work_copyright: hasRecords('propertyCopyright'),
  has_tuiguang_website: hasWebsite,
  has_icp: hasWebsite,
  has_tuiguang_ios: hasAppWith('updateDateIos'),
  has_tuiguang_android: hasAppWith('updateDateAndroid'),
}

const orders: Record<string, (company: Company) => number> = {
  all: () => 0,
  ESDATE: ({ founded }) => Date.parse(founded),
  REGCAP: ({ capital = 0 }) => capital,
}

const meets = (company: Company, key: string, wanted: string) =>
  (fits[key] ?? unknown('condition', key))(company, wanted)

/** Companies that meet every condition, in the order that was asked for. */
export function findCustomers({ sort_field, ...wanted }: Description): Company[] {
  const found = companies.filter((company) =>
    Object.entries(wanted).every(([key, value]) => !value || meets(company, key, value)),
  )
  const [field = '', direction] = (sort_field || 'all').split(':')
  const value = orders[field] ?? unknown('sort_field', field)
  const sign = direction === 'desc' ? -1 : 1
  return found.sort((one, other) => sign * (value(one) - value(other)))
}
