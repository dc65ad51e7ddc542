import { calls } from '@/api'
import type { Call, ResponseEnvelope } from '@/api/call'
import { config } from '@/config'
import { formFields, httpTransport, type HttpReply } from '@/platform/http-transport'
import { promptUi } from '@/platform/prompt-ui'
import { emitQuerySearch } from './bus'
import { getAuthHeader } from './headers'
import { log, logFailure } from './log'
import { isLogin, loginMark, renewLogin } from './login'
import { oncePer } from './timing'

/** How a call fails. */
export class RequestError extends Error {
  constructor(
    /** "000" no usable reply, "800" and "900" the data failed, "500" the service failed. */
    readonly statusCode: '000' | '500' | '800' | '900',
    /** Text for the user. */
    readonly msg: string,
    readonly sourceError?: unknown,
  ) {
    super(msg)
  }

  /** What the backend called the failure, if it answered at all. */
  get code() {
    return Number((this.sourceError as Partial<ResponseEnvelope> | undefined)?.code)
  }
}

export interface RequestCacheOption {
  isCache: boolean
  /** Whether a reply may be kept. */
  cacheFilter: (reply: ResponseEnvelope) => boolean
  /** Asks anew, and keeps that reply in place of the last one. */
  isRenewed?: boolean
}

/** Keeps a reply once the order's data is complete: it won't change any more. */
export const cacheWhenReady: RequestCacheOption = {
  isCache: true,
  cacheFilter: ({ data }) => {
    const { state, apiState } = (data ?? {}) as { state?: unknown; apiState?: unknown }
    return Number(state) === 2 && Number(apiState) === 2
  },
}

/** What a reply can ask of the app; the start-up connects it. */
export const requestEvents = {
  /** The login is no longer valid. */
  onLoginEnded: () => {},
  /** A guest has used up what needs no login. */
  onLoginNeeded: () => {},
  /** The account logged in on another device. */
  onOtherDevice: () => {},
  /** The backend wants to know that a person is there; after too many tries the text says so. */
  onIdentityCheck: (_hasTriedTooOften: boolean) => {},
}

const timeout = 30_000
export const noNetwork = '网络服务异常，请检查手机网络'

/** Ready replies of this login, by what was asked. */
const cache = new Map<string, ResponseEnvelope>()
let cacheMark = ''

function cacheOfLogin() {
  if (cacheMark !== loginMark()) cache.clear()
  cacheMark = loginMark()
  return cache
}

/** What a call fails with when the user has been told why, or is on the way to the login. */
export const knownToUser = ''

function checkLimitState(state: unknown) {
  if (state === 'limit:tourist') {
    requestEvents.onLoginNeeded()
    throw knownToUser
  }
  if (state === 'limit:auth:search') emitQuerySearch()
  if (state === 'face_recognition' || state === 'max_retry_times')
    requestEvents.onIdentityCheck(state === 'max_retry_times')
}

const mayEndLogin = oncePer(1500)

/** A burst of refused requests leads to one login. */
function handleUnauthorized(headers: Record<string, string>) {
  if (!mayEndLogin()) return
  if (isLogin() && headers.errorcode === '1001') requestEvents.onOtherDevice()
  else requestEvents.onLoginEnded()
}

const isAssistant = (url: string) => url.includes('ai/robot/deepseek')

function isSuccess(reply: ResponseEnvelope | null, url: string) {
  return reply?.code === 20000 || (reply?.status === true && isAssistant(url))
}

interface Options {
  contentType?: string
}

const formType = 'application/x-www-form-urlencoded'

function requestOf(url: string, method: 'GET' | 'POST', data: object, contentType: string) {
  // Only the backend learns who asks.
  const headers = { ...(url.startsWith(config.urlApi) && getAuthHeader()), 'content-type': contentType }
  const request = { url, method, headers, timeout }
  if (method === 'POST')
    return { ...request, body: contentType.includes('json') ? JSON.stringify(data) : formFields(data) }
  const query = formFields(data).toString()
  return query ? { ...request, url: `${url}${url.includes('?') ? '&' : '?'}${query}` } : request
}

/**
 * One call of the backend. It succeeds with the whole envelope, completes without a value after the login
 * ended, fails with `knownToUser` after a guest's limit and with a `RequestError` otherwise.
 */
export async function globalRequest<Reply>(
  path: string,
  method: 'GET' | 'POST',
  data?: object | void,
  cacheOption?: RequestCacheOption,
  { contentType = formType }: Options = {},
): Promise<ResponseEnvelope<Reply> | undefined> {
  const key = cacheOption?.isCache ? JSON.stringify([path, method, data]) : ''
  const known = key && !cacheOption?.isRenewed && cacheOfLogin().get(key)
  if (known) return known as ResponseEnvelope<Reply>

  const url = path.startsWith('http') ? path : config.urlApi + path
  const mark = loginMark()
  let reply: HttpReply | undefined
  try {
    reply = await httpTransport.request(requestOf(url, method, data ?? {}, contentType))
  } catch (error) {
    logFailure('请求没有回应', path, error)
    throw new RequestError('000', noNetwork)
  }
  log('请求', path, reply.status)

  // What was asked before a login or logout must not end the login after it.
  const isSameLogin = mark === loginMark()
  if (reply.status === 401) {
    if (isSameLogin) handleUnauthorized(reply.headers)
    return undefined
  }
  if (reply.status !== 200) throw unusable(path, reply)

  const envelope = reply.body as ResponseEnvelope<Reply> | null
  checkLimitState((envelope?.data as { state?: unknown } | null | undefined)?.state)
  if (envelope && isSuccess(envelope, url)) {
    if (key && isSameLogin && cacheOption?.cacheFilter(envelope)) cacheOfLogin().set(key, envelope)
    renewLogin(mark, { token: reply.headers.token })
    return envelope
  }
  return fail(path, envelope, isSameLogin)
}

function unusable(path: string, source: unknown) {
  logFailure('请求失败', path, source)
  return new RequestError('000', `${noNetwork}（${JSON.stringify(source)}）`, source)
}

const showDelay = 500

interface Failure extends Partial<ResponseEnvelope> {
  message?: string
  error?: string
}

function fail(path: string, failure: Failure | null, isSameLogin: boolean) {
  if (!failure?.code && !failure?.status) throw unusable(path, failure)
  logFailure('请求失败', path, failure)
  if (failure.code === 401) {
    if (isSameLogin) requestEvents.onLoginEnded()
    return undefined
  }
  if (failure.code === 8888) {
    const msg = failure.msg || '数据处理失败'
    setTimeout(() => {
      promptUi.hideLoading()
      promptUi.toast(msg)
    }, showDelay)
    throw new RequestError('800', msg, failure)
  }
  if (failure.code === 9999) throw new RequestError('900', failure.msg || '数据处理异常', failure)
  throw new RequestError('500', failure.msg || plainText(failure.message || failure.error || ''), failure)
}

/** A server's own error text says nothing to the user. */
function plainText(text: string) {
  if (!text || text.includes('undefined')) return '数据服务异常，请稍后再试'
  return /JDBC|hibernate|SQL/.test(text) ? '数据查询异常，请稍后再试' : text
}

/** Sends a call of the catalogue. */
export const send = <Request, Reply>(
  { path, method, as }: Call<Request, Reply>,
  data: Request,
  cacheOption?: RequestCacheOption,
) =>
  globalRequest<Reply>(path, method, data as object, cacheOption, {
    contentType: as === 'json' ? 'application/json' : formType,
  })

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- stands for every call
type AnyCall = Call<any, any>
type Types<C> = C extends { types?: (request: infer Request) => infer Reply } ? [Request, Reply] : never
/** Nothing comes after the login has ended. */
type Answer<C> = Promise<ResponseEnvelope<Types<C>[1]> | undefined>
type Method<C> = C extends { isCacheable: true }
  ? (data: Types<C>[0], cache?: RequestCacheOption) => Answer<C>
  : (...data: Types<C>[0] extends void ? [] : [data: Types<C>[0]]) => Answer<C>

type Merged<Union> = (Union extends unknown ? (one: Union) => void : never) extends (all: infer All) => void
  ? All
  : never
type Catalogue = Merged<(typeof calls)[keyof typeof calls]>

const catalogue = Object.assign({}, ...Object.values(calls)) as Record<string, AnyCall>

const methods = Object.fromEntries(
  Object.entries(catalogue).map(([name, call]) => [
    name,
    (data?: unknown, cache?: RequestCacheOption) => send(call, data, call.isCacheable && cache),
  ]),
) as { [Name in keyof Catalogue]: Method<Catalogue[Name]> }

/** The one address besides the catalogue's that a dimension may name for its rows. */
const riskSearchPath = 'riskWarn/searchList'

/** Calls of their own for the records of some dimensions. */
const recordCalls = {
  'judicialRisK-judgementDetail': methods.searchCpwsDetail,
  'judicialRisK-executedRelated': methods.searchRelateCourtDoc,
}

interface ItemRequest {
  url?: string
  modelType?: string
  [field: string]: unknown
}

/** Every call of the backend by name. */
export const $api = {
  ...methods,

  /** One server setting. It never completes without one, so that the caller keeps what it has. */
  getCfgValue: (data: { cfgName: string; versionCode?: number | string }) =>
    new Promise<string>((resolve) => {
      methods.getCfgValue(data).then(
        (reply) => reply && resolve(reply.data),
        () => {},
      )
    }),

  /** One page or record of a dimension; the data decides which call answers it. */
  searchCompanyItem<Reply = unknown>(
    data: ItemRequest,
    cache?: RequestCacheOption,
  ): Promise<ResponseEnvelope<Reply> | undefined> {
    if (data.url !== undefined && data.url !== null) {
      if (data.url !== riskSearchPath)
        return Promise.reject(new RequestError('500', '数据服务异常，请稍后再试'))
      return globalRequest(data.url, 'GET', data, cache)
    }
    const ask = recordCalls[data.modelType as keyof typeof recordCalls] ?? methods.searchCompany
    return ask(data as never, cache) as Promise<ResponseEnvelope<Reply> | undefined>
  },
}
