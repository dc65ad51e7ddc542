import type { OrderReadiness } from '../src/api/company'
import type { QueryCreateRequest, QueryCreateResult } from '../src/api/search'
import type { Account } from './accounts'
import { wantedCheck } from './face-check'
import { refuse, type Answer, type Context } from './handlers'
import { isCompany, type Company, type Party } from './world/entities'
import { findCompany, findPerson } from './world/links'
import { lookedUpBy } from './world/makers'
import { trials } from './world/trials'

/** What a user asked about. Every page of a company or person is backed by one. */
export interface Order {
  orderNo: string
  name: string
  keyType: string
  queryType: string
  /** For a person within a company: the person's name. */
  idCard: string
  /** Whom the order is about, when the sample world knows them. */
  subject?: Party
  /** How often its readiness was asked. */
  asked: number
  /** Whether it stands in a user's history. */
  isRemembered: boolean
}

const orders = new Map<string, Order>()

type Refusal = (account?: Account) => QueryCreateResult | Answer | undefined

/** Answers of the companies that stand for a limit or a failure. */
const refusals: Record<string, Refusal> = {
  [trials.dailyLimit]: () => ({ state: -10 }),
  [trials.totalLimit]: () => ({ state: -11 }),
  [trials.loginNeeded]: (account) => (account ? undefined : { state: -12 }),
  [trials.guestLimit]: (account) => (account ? undefined : { state: 'limit:tourist' }),
  [trials.faceCheck]: (account) => account && wantedCheck(account),
  [trials.failure]: () => refuse('数据源暂时没有回应'),
}

/** What an account is told in place of an order about this company; nothing when there is an order. */
export const refusalOf = (name: string, account?: Account) => refusals[name]?.(account)

const time = () => new Date(Date.now() + 8 * 3600_000).toISOString().slice(0, 19).replace('T', ' ')

/** Enters an order into the history of its user. A guest's order becomes that of the user who logs in to see it. */
function remember({ queries }: Account, order: Order) {
  if (order.isRemembered) return
  order.isRemembered = true
  const { orderNo, name, keyType, queryType, idCard, subject } = order
  const now = time()
  queries.unshift({
    name: subject?.name ?? name,
    pic: subject?.logo ?? '',
    queryTime: now,
    createTime: now,
    businessId: subject?.id ?? '',
    orderNo,
    keyType,
    queryType,
    idCard: queryType === '2' ? (subject?.id ?? '') : idCard,
    state: 2,
  })
}

type Received = { [Key in keyof QueryCreateRequest]: string }

export function createOrder(request: Received, { account }: Context): QueryCreateResult | Answer {
  const { name, keyType, queryType = '1', businessId = '', idCard = '' } = request
  if (!name?.trim()) return refuse('请输入查询内容')
  const refusal = refusalOf(name, account)
  if (refusal) return refusal

  const isPerson = queryType === '2' || (queryType === '3' && keyType === 'per')
  const find = isPerson ? findPerson : findCompany
  const order: Order = {
    orderNo: `N${Date.now()}${orders.size}`,
    name,
    keyType,
    queryType,
    idCard,
    subject: find(businessId) ?? find(name),
    asked: 0,
    isRemembered: false,
  }
  orders.set(order.orderNo, order)
  if (queryType === '2' && idCard && order.subject)
    lookedUpBy.set(order.subject.id, idCard.replace(/^(.{10}).{4}/, '$1****'))
  if (account) remember(account, order)
  return { state: 0, orderNo: order.orderNo, name }
}

const collecting = 1
const ready = 2
const noData = 3
const failed = 4

/** Whose data is there. The first order about anybody has to wait until it is collected. */
const collected = new Set<Party | undefined>()

function stateOf({ asked, name, subject }: Order) {
  if (!asked && !collected.has(subject)) return collecting
  if (name === trials.collectingFails) return failed
  return subject && name !== trials.noData ? ready : noData
}

/** How far an order's data is. */
export function readinessOf(order: Order, account?: Account): OrderReadiness {
  if (account) remember(account, order)
  const state = stateOf(order)
  order.asked++
  if (state === ready) collected.add(order.subject)
  return { state, apiState: state }
}

export const findOrder = (orderNo: string) => orders.get(orderNo)

export const unknownOrder = () => refuse('查询订单不存在，请重新查询')

/** Wraps an answer about the company of an order; an unknown order fails. */
export const forCompanies =
  <Request extends { orderNo: string }, Reply>(
    answer: (company: Company, request: Request, order: Order) => Reply,
  ) =>
  (request: Request): Reply | Answer => {
    const order = findOrder(request.orderNo)
    const subject = order?.subject
    return order && isCompany(subject) ? answer(subject, request, order) : unknownOrder()
  }
