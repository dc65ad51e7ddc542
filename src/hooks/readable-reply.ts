import type { ResponseEnvelope } from '@/api/call'
import type { OrderReadiness } from '@/api/company'
import { knownToUser } from '@/common/request'
import { promptUi } from '@/platform/prompt-ui'

const readyOrNone = [2, 3]

/**
 * The reply of a list, once its data is there or known to be none. Any other one fails, because its missing rows
 * would read as "no records".
 */
export function readableReply<Reply extends ResponseEnvelope<unknown> | undefined>(reply: Reply): Reply {
  if (!reply) return reply
  const { apiState, state } = (reply.data || {}) as Partial<OrderReadiness>
  if (readyOrNone.includes(Number(apiState || state))) return reply
  promptUi.toast('数据异常')
  throw knownToUser
}
