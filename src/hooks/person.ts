import type { PersonBasic, PersonCompanyRow, PersonPartnerRow } from '@/api/persons'
import type { QueryCreateRequest } from '@/api/search'
import type { LoadStatus } from '@/common/load-status'
import { $lx } from '@/common/lanxi'
import { $api } from '@/common/request'
import { plusStatistic } from '@/common/statistics'
import { pageStack } from '@/platform/page-stack'
import { without } from './auth'
import {
  createOrder,
  createQueryEnt,
  isCompany,
  openWithOrder,
  showQueryFailure,
  type OrderRequest,
} from './entity'
import { appendQueryStr, noEntityId, uuid } from './util'

/** Whom to open: an order that exists already, or a person by id and name. */
export interface PersonParams extends Partial<QueryCreateRequest> {
  orderNo?: string
  /** The names that rows have for `businessId` and `name`. */
  frId?: string
  frName?: string
}

const personPage = '/pages/query/company/personal/main/main'

const orderOf = ({ orderNo: _, name = '', ...params }: PersonParams): OrderRequest => ({
  ...params,
  name,
  keyType: 'per',
  queryType: '2',
})

/** The one way to open a person. A guest logs in first, unless there is an order already. */
export function navigatePersonMain(params: PersonParams = {}) {
  params.name ||= params.frName
  params.businessId ||= params.frId
  const { orderNo, name, businessId } = params
  if (orderNo) return pageStack.push(appendQueryStr(personPage, { orderNo }))
  if (!name || !businessId) return undefined
  const open = () => openWithOrder(personPage, orderOf(params), { call: 'searchCompanyCreate', query: {} })
  return without(open, true, true)
}

/** The order of a person's page that was opened without one; an empty text when there is none. */
export async function createOrderNo(params: PersonParams) {
  if (params.orderNo) return params.orderNo
  try {
    return (await createOrder(orderOf(params), 'searchCompanyCreate'))?.orderNo ?? ''
  } catch (error) {
    showQueryFailure(error)
    return ''
  }
}

type CountKey = Exclude<keyof PersonBasic, 'name' | 'pic'>

export interface PersonTabEntry {
  name: string
  value: string
  countKey: CountKey
  count: number
  orderNo: string
}

export interface PersonTabGroup {
  name: string
  value: string
  list: PersonTabEntry[]
  /** Of the first list; "999+" from a thousand on. */
  count: number | string
}

export interface PersonProfile extends PersonBasic {
  tabs: PersonTabGroup[]
}

/** The lists of a person's page by tab: name, value and the count in the profile. */
const tabTable: [
  name: string,
  value: string,
  entries: [name: string, value: string, countKey: CountKey][],
][] = [
  [
    '关联企业',
    'company',
    [
      ['全部', 'all', 'allCount'],
      ['担任法定代表人等', 'perFddbr', 'perFddbrCount'],
      ['直接投资', 'perzjtz', 'perzjtzCount'],
      ['担任高级职员', 'perDrGjzy', 'perDrGjzyCount'],
    ],
  ],
  ['合作伙伴', 'partner', [['合作伙伴', 'partner', 'partnerCount']]],
  ['历史信息', 'history', [['历史对外投资', 'historyInvest', 'historyInvestCount']]],
]

/** Only so many partners can be listed. */
const partnerLimit = 20

/** A person's profile with the tabs of their page. */
export async function queryCount(orderNo: string): Promise<PersonProfile | undefined> {
  const profile = (await $api.personBasic({ orderNo }))?.data
  if (!profile) return undefined
  const countOf = (key: CountKey) => {
    const count = Number(profile[key]) || 0
    return key === 'partnerCount' ? Math.min(count, partnerLimit) : count
  }
  const tabs = tabTable.map(([name, value, entries]) => {
    const list = entries.map(([name, value, countKey]) => ({
      name,
      value,
      countKey,
      count: countOf(countKey),
      orderNo,
    }))
    const { count } = list[0]!
    return { name, value, list, count: count > 999 ? '999+' : count }
  })
  return { ...profile, tabs }
}

export type PersonRow = (PersonCompanyRow | PersonPartnerRow) & { renderId: string; dataType: string }

export async function queryDataPage(orderNo: string, dataType: string, pageNo: number, range: number) {
  const reply = await $api.personEachData({ orderNo, dataType, pageNo, range })
  return (reply?.data?.list ?? []).map((row): PersonRow => ({ ...row, renderId: uuid(), dataType }))
}

export async function queryCooperaPage(orderNo: string, partnerid: string, pageNo: number, range: number) {
  const reply = await $api.personPartnerDetail({ orderNo, partnerid, pageNo, range })
  return reply?.data?.list ?? []
}

export const getCurrentCount = (tabs: PersonTabGroup[], value: string) =>
  tabs.flatMap(({ list }) => list).find((entry) => entry.value === value)?.count || 0

export { createQueryEnt as createQuery }

/** Opens whoever holds a role: a person, or an organisation. */
export function createPerson(id: string | undefined, name: string) {
  if (!id || id === noEntityId) return undefined
  if (isCompany(name)) return createQueryEnt('', name)
  plusStatistic('personhomepage', { sourcefunction: '人员主页-法定代表人' })
  return navigatePersonMain({ frId: id, frName: name })
}

/** A partner as a person's page holds it, with the person's own name and picture. */
export interface PartnerParams extends Partial<PersonPartnerRow> {
  orderNo?: string
  basicId?: string
  basicName?: string
  basicPic?: string
}

export function createCoopera(partner: PartnerParams) {
  if (partner.orderNo && partner.partnerid)
    pageStack.push(appendQueryStr('/pages/query/company/personal/main/coopera', { partner }))
}

const marked = (text: string) => `<em>${text}</em>`

/** A role as markup, with the person's share in it marked. */
export function formatPosition(position: string | undefined, highlight = '', endDate?: string) {
  const text = (position || '其他').replace(highlight, (found) => found && marked(found))
  return endDate ? `${text}<span>（截止：${endDate}）</span>` : text
}

/** Markup in which numbers of two and more digits and percentages stand out. */
export const disassemble = (text = '') => text.replace(/[\d.%]{2,}/g, marked)

/** The date of a date with time. */
export const formatDate = (text?: string) => text?.slice(0, 10) || '-'

/** How far one list of a person's page is loaded. */
export interface PersonPager<Row = PersonRow> {
  pageNo: number
  list: Row[]
  range: number
  loading: LoadStatus
}

export const defaultPager = <Row = PersonRow>(): PersonPager<Row> => ({
  pageNo: 1,
  list: [],
  range: 10,
  loading: 'more',
})

export const back = () => $lx.navSwtichTabBack({ url: '/pages/index/index' })
