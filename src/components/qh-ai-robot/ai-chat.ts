import { reactive, ref } from 'vue'
import type { AiChatMessage, AiSessionState, SuggestedQuestion } from '@/api/assistant'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { listOf } from '@/common/texts'
import { uuid } from '@/common/timing'
import { isErrorReply, streamAnswer } from './stream'

/** A line that tells how far the assistant is. */
interface AiTaskState {
  name: string
  status: 'doing'
  list?: { name: string; status: 'done'; content: string }[]
}

const thinking: AiTaskState = { name: '思考中', status: 'doing' }
const done = { status: 'done', content: '已完成' } as const

export function taskState({ process01, process02, process03 }: AiSessionState = {}): AiTaskState {
  const kinds = new Set(listOf(process02).map((text) => text.split('-')[0]!))
  if (listOf(process03).length) return { name: '数据分析中', status: 'doing' }
  if (kinds.size)
    return {
      name: '获取相关数据维度中',
      status: 'doing',
      list: [...kinds].map((name) => ({ name, ...done })),
    }
  return listOf(process01).length ? { name: '数据维度判定中', status: 'doing' } : thinking
}

/** An exchange as the user sees it. */
export interface Exchange extends AiChatMessage {
  /** The answer ended before it was whole, against the user's will. */
  isCut?: boolean
}

const pollPause = 1000
const failedAnswer = '答案加载失败。'
const isGood = (status: number) => status >= 200 && status < 300

/**
 * Asks one question at a time. `settle` receives the exchange when its answer has ended, and again once it is
 * stored; the `renderId` tells which one it is.
 */
export function useAiFetchMessage(settle: (message: Exchange) => void) {
  const resulting = ref('')
  const fetchState = reactive({ tasks: thinking, pending: false, success: true, completed: false })
  let current: { record: AiChatMessage; transfer: AbortController } | undefined

  async function followTasks(run: typeof current & object) {
    const isAwaited = () => run === current && fetchState.pending && !run.record.answerCreateTime
    const { renderId } = run.record
    for (;;) {
      await new Promise((resolve) => setTimeout(resolve, pollPause))
      if (!isAwaited()) return
      try {
        const reply = await $api.queryAiChatSessionState({ sessionId: renderId, session_id: renderId })
        if (isAwaited()) fetchState.tasks = taskState(reply?.data ?? undefined)
      } catch {
        return
      }
    }
  }

  async function save(record: AiChatMessage) {
    try {
      const reply = await $api.aiSaveAiChat(record)
      const uid = reply?.data?.uid
      if (uid) settle({ ...record, uid })
    } catch (error) {
      // The answer stays readable; only its rating has to wait.
      logFailure('对话没有保存', error)
    }
  }

  async function sendMessage(message: AiChatMessage) {
    const record: AiChatMessage = {
      ...message,
      questionCreateTime: Date.now(),
      answerCreateTime: 0,
      answerEndTime: 0,
    }
    const run = { record, transfer: new AbortController() }
    current = run
    resulting.value = ''
    Object.assign(fetchState, { tasks: thinking, pending: true, success: true, completed: false })
    void followTasks(run)

    const { question, entName, userId, renderId, lastChat } = record
    const { status, text } = await streamAnswer(
      { question, entName, userId, sessionId: renderId, before: lastChat },
      (soFar) => {
        record.answerCreateTime ||= Date.now()
        record.answer = soFar
        if (run === current) resulting.value = soFar
      },
      run.transfer.signal,
    )
    const isAnswer = isGood(status) && !isErrorReply(text)
    if (status) record.answer = isAnswer ? text : status >= 500 ? failedAnswer : ''
    record.answerEndTime = Date.now()
    if (run === current) {
      Object.assign(fetchState, { pending: false, success: isAnswer, completed: true })
      resulting.value = ''
    }
    settle({ ...record, isCut: !isAnswer && !record.isStop && status < 500 })
    void save(record)
  }

  function stopRequest() {
    if (!current || !fetchState.pending) return
    current.record.isStop = 1
    settle({ ...current.record })
    fetchState.pending = false
    current.transfer.abort()
  }

  return { resulting, fetchState, sendMessage, stopRequest }
}

interface Company {
  entId: string
  entName: string
}
const isNamed = ({ entId, entName }: Company) => Boolean(entId || entName)

/** Whether the assistant knows a company. */
export async function isAiSampleEnt(company: Company) {
  if (!isNamed(company)) return false
  return Boolean((await $api.aiIsAiSampleEnt(company))?.data?.isSample)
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

type Listener = () => void
const listeners = new Set<Listener>()
let pendingRequest: ((text: string) => void) | undefined

/** Through this an answer asks the feedback box for a text. */
export const feedbackEvent = {
  evokeing(listener: Listener) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
  launch(request: (text: string) => void) {
    pendingRequest = request
    for (const listener of listeners) listener()
  },
  success(text: string) {
    pendingRequest?.(text)
    pendingRequest = undefined
  },
}
