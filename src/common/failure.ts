import { promptUi } from '@/platform/prompt-ui'
import { logFailure } from './log'
import { noNetwork, RequestError } from './request'

/** Why a call failed, as the user reads it; an empty text when there is nothing to say. */
export function failureText(error: unknown) {
  if (!(error instanceof RequestError)) return ''
  return error.statusCode === '000' ? noNetwork : error.msg
}

/** Tells the user why a call failed, unless the request layer does that itself. */
export function tellFailure(error: unknown) {
  logFailure('操作失败', error)
  const isTold = error instanceof RequestError && error.statusCode === '800'
  if (!isTold && failureText(error)) promptUi.toast(failureText(error))
}
