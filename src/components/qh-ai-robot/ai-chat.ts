import { reactive, ref } from 'vue'
import type { AiChatMessage, SuggestedQuestion } from '@/api/assistant'
import { pageEvent } from '@/common/bus'
import { $api } from '@/common/request'
import { listOf } from '@/common/texts'
import { latestOnly, uuid } from '@/common/timing'
import { ask, resume, thinking, type AnswerState, type Talk } from './answers'
import { isNamed, type Company } from './known-companies'

/** An exchange as the user sees it. */
export interface Exchange extends AiChatMessage {
  /** The answer ended before it was whole, against the user's will. */
  isCut?: boolean
}

/**
 * Asks one question at a time. `settle` receives an exchange when it begins, when its answer has ended, and again
 * once it is stored; the `renderId` tells which one it is.
 */
export function useAiFetchMessage(settle: (message: Exchange) => void) {
  const resulting = ref('')
  const fetchState = reactive({ tasks: thinking, pending: false, success: true, completed: false })
  const begin = latestOnly()
  let stopRequest = () => {}

  function listener() {
    const isLatest = begin()
    let isNew = true
    return ({ record, tasks, pending, success }: AnswerState) => {
      if (isLatest()) {
        resulting.value = pending ? (record.answer ?? '') : ''
        Object.assign(fetchState, { tasks, pending, success, completed: !pending })
      }
      if (isNew || !pending) settle({ ...record, isCut: !pending && !success && !record.isStop })
      isNew = false
    }
  }

  return {
    resulting,
    fetchState,
    sendMessage(message: AiChatMessage) {
      fetchState.pending = true
      stopRequest = ask(message, listener())
    },
    resume(talk: Talk) {
      if (!fetchState.pending) stopRequest = resume(talk, listener())
    },
    stopRequest: () => stopRequest(),
  }
}

export interface Suggestion {
  id?: string
  content: string
}

const suggestions = (rows: SuggestedQuestion[] | undefined | null): Suggestion[] =>
  listOf(rows)
    .map(({ id, content, result }) => ({ id, content: content || result || '' }))
    .filter(({ content }) => content)

/** Three questions to ask: any, or such as follow from the one that was asked. */
export async function queryRandom3question(
  company: Company & { userId: string; excludeIds: string },
  question?: string,
) {
  if (!isNamed(company)) return []
  const { entName, userId } = company
  const reply = question
    ? await $api.aiRandom3questionByQuestion({
        user_question: question,
        company_name: entName,
        user_id: userId,
      })
    : await $api.aiRandom3question(company)
  return suggestions(reply?.data)
}

/** Earlier exchanges about a company, oldest first. */
export async function queryAiChatHistory(company: Company): Promise<Exchange[]> {
  if (!isNamed(company)) return []
  const reply = await $api.aiQueryAiChat(company).catch(() => undefined)
  return listOf(reply?.data)
    .map((message) => ({ ...message, renderId: uuid() }))
    .reverse()
}

export async function evaluateAiChat({ uid, op, content }: { uid?: string; op: number; content?: string }) {
  return Boolean(uid && (await $api.aiEvaluateAiChat({ uid, op, content }))?.data)
}

export const clearAiChat = async (company: Company) => Boolean((await $api.aiClearAiChat(company))?.data)

const feedbackWanted = pageEvent<[]>('ai_feedback')
let pendingRequest: ((text: string) => void) | undefined

/** Through this an answer asks the feedback box for a text. */
export const feedbackEvent = {
  evokeing: feedbackWanted.on,
  launch(request: (text: string) => void) {
    pendingRequest = request
    feedbackWanted.emit()
  },
  success(text: string) {
    pendingRequest?.(text)
    pendingRequest = undefined
  },
}
