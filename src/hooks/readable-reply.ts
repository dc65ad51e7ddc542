import type { ResponseEnvelope } from '@/api/call'
import type { OrderReadiness } from '@/api/company'
import { knownToUser } from '@/common/request'
import { promptUi } from '@/platform/prompt-ui'

const ready = 2
const none = 3

type Reply = ResponseEnvelope<unknown> | undefined

function stateOf(reply: Reply) {
  const { apiState, state } = (reply?.data || {}) as Partial<OrderReadiness>
  return Number(apiState || state)
}

/** Whether the backend knows that there are no rows. */
export const saysNone = (reply: Reply) => stateOf(reply) === none

/**
 * The reply of a list, once its data is there or known to be none. Any other one fails, because its missing rows
 * would read as "no records".
 */
export function readableReply<Known extends Reply>(reply: Known): Known {
  if (!reply || [ready, none].includes(stateOf(reply))) return reply
  promptUi.toast('数据异常')
  throw knownToUser
}
