import type { ResponseEnvelope } from '@/api/call'
import type { OrderReadiness } from '@/api/company'
import { $api, cacheWhenReady, knownToUser, RequestError } from '@/common/request'
import { sleepTimer } from '@/common/timing'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { getCurrentPage } from './util'

const collecting = [0, 1]
const ready = 2
const noData = 3

/** Reads how far an order's data is: 0 and 1 still collecting, 2 ready, 3 no data, anything else failed. */
type ReadinessRule = (reply: Partial<OrderReadiness>) => number

/** The data is ready only when both of its states say so. */
export const byBothStates: ReadinessRule = ({ state, apiState }) =>
  Number(state) === ready ? Number(apiState ?? 0) : Number(state)

/** The second state decides, unless the first one says that there is no data. */
export const byApiState: ReadinessRule = ({ state, apiState }) =>
  Number(state) === noData ? noData : Number(apiState ?? 0)

/** The second state decides where there is one. */
const byLastState: ReadinessRule = ({ state, apiState }) => Number(apiState ?? state)

/** The same, but a 0 leaves it to the first state. */
const byEitherState: ReadinessRule = ({ state, apiState }) => Number(apiState || state)

const isSilent = ({ state, apiState }: Partial<OrderReadiness>) => state == null && apiState == null

type Reply = ResponseEnvelope<unknown> | undefined

/** Whether the backend knows that there are no rows. */
export const saysNone = (reply: Reply) => byEitherState(reply?.data ?? {}) === noData

/**
 * The reply of a list, once its data is there or known to be none. Any other one fails, because its missing rows
 * would read as "no records". A list that comes as a whole has a rule of its own, and records that come without a
 * word of their state are ready.
 */
export function readableReply<Known extends Reply>(reply: Known, isWhole = false): Known {
  if (!reply) return reply
  const data: Partial<OrderReadiness> & { apiData?: unknown } = reply.data ?? {}
  const readiness = isWhole ? byLastState : byEitherState
  if (isSilent(data) ? data.apiData : [ready, noData].includes(readiness(data))) return reply
  promptUi.toast(isWhole ? '数据异常' : '数据查询异常')
  throw knownToUser
}

export interface OrderRules {
  readiness?: ReadinessRule
  /** Between two questions, in ms. */
  pause?: number
  /** Says no once something newer has been asked for. */
  isWanted?: () => boolean
}

export type OrderData<Reply> =
  | { state: 'ready' | 'noData' | 'failed'; data: Reply }
  /** The request layer has opened the login page. */
  | { state: 'loginEnded'; data?: undefined }

/**
 * Asks until an order's data is collected, however long that takes. Answers nothing when the page that asked has gone.
 * A request that fails while the answer is wanted fails this too.
 */
export async function orderData<Reply extends Partial<OrderReadiness>>(
  ask: () => Promise<ResponseEnvelope<Reply> | undefined>,
  { readiness = byBothStates, pause = 500, isWanted = () => true }: OrderRules = {},
): Promise<OrderData<Reply> | undefined> {
  const page = getCurrentPage()
  const isOver = () => !isWanted() || (page && !pageStack.pages().includes(page))
  while (!isOver()) {
    const reply = await ask().catch((error) => {
      if (!isOver()) throw error
    })
    if (isOver()) return undefined
    if (!reply) return { state: 'loginEnded' }
    const data = reply.data ?? ({} as Reply)
    const state = readiness(data)
    if (state === ready) return { state: 'ready', data }
    if (state === noData) return { state: 'noData', data }
    // An empty record doesn't say that anything is under way.
    if (!collecting.includes(state) || isSilent(data)) return { state: 'failed', data }
    await sleepTimer(pause)
  }
  return undefined
}

interface CompanyData<Data> extends OrderReadiness {
  name?: string
  apiData?: Data
}

/** What an order says of its company; nothing when the page that asked has gone or the login has ended. */
async function companyData<Data>(ask: () => Promise<ResponseEnvelope<CompanyData<Data>> | undefined>) {
  const order = await orderData(ask, { readiness: byApiState })
  if (!order || order.state === 'loginEnded') return undefined
  const { name, apiData } = order.data
  if (order.state !== 'ready' || !apiData) throw new RequestError('500', '系统异常，请重试')
  return { ...apiData, name }
}

/** The registration of an order's company, with the number of its records. */
export const queryBasicInfo = (orderNo: string) =>
  companyData(() => $api.searchCompanyBasicInfoV2({ orderNo, type: 'jbxxInfo' }, cacheWhenReady))

/** The numbers that its summary adds. */
export const queryCompanyInfo = (orderNo: string) =>
  companyData(() => $api.searchCompanyDetail({ orderNo, type: 'summary' }, cacheWhenReady))
