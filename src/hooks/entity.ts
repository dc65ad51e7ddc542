import type { QueryCreateRequest } from '@/api/search'
import { failureText } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { logFailure } from '@/common/log'
import { isLogin } from '@/common/login'
import { $api, knownToUser, RequestError } from '@/common/request'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { push, toLogin } from './auth'
import { $lx } from './lanxi'
import { appendQueryStr, getCurrentPage, hasPage, noEntityId, whileHere } from './util'

export { extractHtmlText } from '@/common/markup'

/** Words that only organisations have in their names. A single character counts at the end alone. */
const organisationWords = new RegExp(
  [
    '有限合伙|基本社员|委派代表|研究中心|办公室|财政部|工作室|承包户|公安局|公众股|合作股|集体股|经销点|经营户|娱乐城|溜冰城',
    '流通股|募集股|上市股|国家股|国务院|国资委|审判庭|委员会|公司|企业|有限|无限|集团|机构|宾馆|超市|商场|网吧|酒店|快餐',
    '小学|学校|大学|中心|中学|合伙|股东|合作|组织|会社|会所|基地|政府|种业|山庄|平硐|人股|工股|委会|法院|A股|B股|H股',
    'LLC\\.|LTD\\.|INC\\.|Co\\.|Limited',
    '[吧部厂场城处村店段队宫股馆行会局库矿社室所厅团园院站组堂]$',
  ].join('|'),
)

/** Whether a name is a company's, not a person's. */
export function isEnt(name?: string | null): boolean {
  if (!name) return false
  if (name.length >= 4 && name.includes('大学')) return true
  return name.length > 5 && !name.includes('-') && organisationWords.test(name)
}
export const isCompany = isEnt

/** Whether a name leads to a person's page. */
export const isPerson = (name?: string | null, personId?: string | null) =>
  Boolean(name && personId && personId !== noEntityId)

/** What a row knows of somebody besides the name. */
export interface PartyIds {
  entid?: string
  personid?: string
  /** The backend has marked the name as a company's. */
  isCompany?: boolean
}

/** Whose page a name leads to. An id or a mark says so; without either the name has to read like a company's. */
export function partyKind(name: string, { entid, personid, isCompany }: PartyIds = {}) {
  if (!name) return undefined
  if (isCompany || isEnt(name)) return 'company'
  // Some rows repeat the id of a company as a person's.
  if (hasPage(personid) && personid !== entid) return 'person'
  return hasPage(entid) ? 'company' : undefined
}

/** Labels of a registration record that depend on the type of the company, by its code. */
const typeLabels: Record<string, Record<string, string>> = {
  '9999': { 法定代表人: '经营者' },
  '4530': {
    法定代表人: '执行事务合伙人',
    注册资本: '出资额',
    实缴资本: '实缴出资',
    股东信息: '合伙人信息',
    股东: '合伙人',
    股东类型: '合伙人类型',
    股东名称: '合伙人名称',
    营业期限: '合伙期限',
  },
  '-9999': { 工商信息: '基本信息' },
}

export const formatLabel = (label = '', typeCode: string | number = '', suffix = '') =>
  (typeLabels[typeCode]?.[label] ?? label) + suffix

/** What an order is asked for: a company, unless the request says otherwise. */
export type OrderRequest = Partial<QueryCreateRequest> & { name: string }

/** A search asks for its hits by "create"; every other place has the full name. */
type OrderCall = 'searchCompanyCreate' | 'searchCompanyCreateFullName'

const limitStates = [-10, -11]
const loginState = -12

/**
 * Creates a query order under the indicator. When there is none, the user has been told why or is at the login,
 * after which `again` runs. A failed request fails this too.
 */
export async function createOrder(
  request: OrderRequest,
  call: OrderCall = 'searchCompanyCreateFullName',
  again?: () => unknown,
) {
  try {
    const reply = await underIndicator(() => $api[call]({ keyType: 'ent', queryType: '1', ...request }))
    // The login had ended, and the request layer has opened the next one.
    if (!reply && again) push(again)
    const state = Number(reply?.data?.state ?? 0)
    if (limitStates.includes(state)) $lx.showModalNew()
    else if (state === loginState) {
      if (again && !isLogin()) push(again)
      toLogin()
    } else if (reply?.data?.orderNo) return { ...reply.data, orderNo: reply.data.orderNo }
    // A state in words has had its answer.
    else if (reply && !Number.isNaN(state)) throw new Error('The order has no number')
    return undefined
  } catch (error) {
    // A guest who has used up the free queries is on the way to the login already.
    if (error === knownToUser && again) push(again)
    throw error
  }
}

/** Tells that a query failed, unless the user knows already. */
export function showQueryFailure(error: unknown) {
  if (error === knownToUser) return
  if (!(error instanceof RequestError)) {
    logFailure('查询失败', error)
    promptUi.toast('查询失败，请稍后再试')
    return
  }
  // What a server answered in place of a reply says nothing to the user.
  const text = failureText(error)
  if (text && !text.startsWith('今日查询次数已达上限')) promptUi.toast(`查询失败：${text}`)
}

interface OpenOptions {
  call?: OrderCall
  /** Values of the page's address beside the order; the name alone if there are none. */
  query?: object | ((order: { name?: string }) => object)
  success?: () => void
  fail?: (error: unknown) => void
}

/** Openings under way, by the page that asked and the page to open. */
const underWay = new Set<string>()

/** Creates an order and opens the page that shows it. Further taps are ignored until then. */
export async function openWithOrder(path: PageUrl, request: OrderRequest, options: OpenOptions = {}) {
  const { call, query = { name: request.name }, success, fail } = options
  const opening = `${getCurrentPage()?.id} ${path}`
  if (!request.name || underWay.has(opening)) return
  underWay.add(opening)
  const isHere = whileHere()
  try {
    const order = await createOrder(request, call, () => isHere() && openWithOrder(path, request, options))
    if (!order || !isHere()) return
    pageStack.push(
      appendQueryStr(path, { ...(query instanceof Function ? query(order) : query), orderNo: order.orderNo }),
    )
    success?.()
  } catch (error) {
    showQueryFailure(error)
    fail?.(error)
  } finally {
    underWay.delete(opening)
  }
}

/** The one way to open a company. */
export const openCompany = (company: OrderRequest, options?: OpenOptions) =>
  openWithOrder('/pages/query/company/detail/detail', company, options)

export const createQueryEnt = (sourceOrderNo: string | undefined, name: string, businessId?: string) =>
  openCompany({ name, businessId, idCard: '', sourceOrderNo })

/** The number of the order alone; nothing when the user has been told why there is none. */
export const createQueryOrderNo = async (
  sourceOrderNo: string | undefined,
  name: string,
  businessId?: string,
) => (await createOrder({ name, businessId, idCard: '', sourceOrderNo }))?.orderNo

/** A company, or a person within a company, as the rows of a dimension name them. */
export interface CreateQueryPayload extends Pick<OpenOptions, 'call' | 'success' | 'fail'> {
  entName?: string
  /** Rows that know only companies give the name here. */
  name?: string
  type?: string
  businessId?: string
  /** The person; needed for `queryType` "4". */
  perName?: string
  idCard?: string
  keyType?: 'ent' | 'per'
  queryType?: string
}

const withinCompany = '4'

/** Opens what a row names. */
export function toDetail(payload: CreateQueryPayload, sourceOrderNo = '') {
  const { perName, idCard = '', keyType = 'ent', queryType = '1', call, success, fail } = payload
  const name = payload.entName || payload.name
  if (!name) return undefined
  const company = { name, businessId: payload.businessId, sourceOrderNo, queryType }
  if (queryType !== withinCompany)
    return openCompany({ ...company, idCard, keyType }, { call, success, fail })
  if (!perName) return promptUi.toast('参数错误.')
  return openWithOrder(
    '/pages/query/personNam/detail/detail',
    { ...company, idCard: perName, keyType: 'per' },
    { call, query: { name: perName }, success, fail },
  )
}
