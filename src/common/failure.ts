import { tooBroadCode } from '@/api/search'
import { promptUi } from '@/platform/prompt-ui'
import { logFailure } from './log'
import { noNetwork, RequestError } from './request'

/** Nothing usable came back: no network, or a server that is down. */
export const isOffline = (error: unknown) => error instanceof RequestError && error.statusCode === '000'

/** The request layer shows the reason itself. */
export const isTold = (error: unknown) => error instanceof RequestError && error.statusCode === '800'

/** The words have more hits than the backend lists. */
export const isTooBroad = (error: unknown) => error instanceof RequestError && error.code === tooBroadCode

/** A call that only users may make was sent by a guest. */
export const needsLogin = (error: unknown) => error instanceof RequestError && error.msg === '-12'

/** Why a call failed, as the user reads it; an empty text when there is nothing to say. */
export function failureText(error: unknown) {
  if (!(error instanceof RequestError)) return ''
  return isOffline(error) ? noNetwork : error.msg
}

/** Tells the user why a call failed, or else `reason`, unless the request layer does that itself. */
export function tellFailure(error: unknown, reason = '') {
  logFailure('操作失败', error)
  const text = failureText(error) || reason
  if (!isTold(error) && text) promptUi.toast(text)
}
