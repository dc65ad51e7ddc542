import type { AiChatMessage, AiSessionState } from '@/api/assistant'
import { getDeviceEnv } from '@/common/device'
import { logFailure } from '@/common/log'
import { storedUser } from '@/common/login'
import { $api } from '@/common/request'
import { listOf } from '@/common/texts'
import { sleepTimer } from '@/common/timing'
import { hostBridge } from '@/platform/web-view-bridge'
import { isErrorReply, streamAnswer } from './stream'

/** A line that tells how far the assistant is. */
interface AiTaskState {
  name: string
  status: 'doing'
  list?: { name: string; status: 'done'; content: string }[]
}

export const thinking: AiTaskState = { name: '思考中', status: 'doing' }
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

/** A question with what there is of its answer. */
export interface AnswerState {
  record: AiChatMessage
  tasks: AiTaskState
  pending: boolean
  success: boolean
}

interface Run extends AnswerState {
  transfer: AbortController
  listeners: Set<Listener>
}
type Listener = (state: AnswerState) => void

const pollPause = 1000
export const failedAnswer = '答案加载失败。'
const isGood = (status: number) => status >= 200 && status < 300

/** Answers that are being written or stored, whether or not anybody watches. */
const runs = new Set<Run>()

const stateOf = ({ record, tasks, pending, success }: Run): AnswerState => ({
  record: { ...record },
  tasks,
  pending,
  success,
})

function change(run: Run, fields: Partial<AnswerState> = {}) {
  Object.assign(run, fields)
  for (const listener of run.listeners) listener(stateOf(run))
}

async function followTasks(run: Run) {
  const isAwaited = () => run.pending && !run.record.answerCreateTime
  const { renderId } = run.record
  for (;;) {
    await sleepTimer(pollPause)
    if (!isAwaited()) return
    try {
      const reply = await $api.queryAiChatSessionState({ sessionId: renderId, session_id: renderId })
      if (isAwaited()) change(run, { tasks: taskState(reply?.data ?? undefined) })
    } catch {
      return
    }
  }
}

async function save({ record }: Run) {
  // Nobody else's talk takes in what a user asked before logging out.
  if (record.userId && record.userId !== String(storedUser().id ?? '')) return
  try {
    record.uid = (await $api.aiSaveAiChat(record))?.data?.uid
  } catch (error) {
    // The answer stays readable; only its rating has to wait.
    logFailure('对话没有保存', error)
  }
}

async function write(run: Run) {
  const { record, transfer } = run
  const { question, entName, userId, renderId, lastChat } = record
  const { status, text } = await streamAnswer(
    { question, entName, userId, sessionId: renderId, before: lastChat },
    (soFar) => {
      record.answerCreateTime ||= Date.now()
      record.answer = soFar
      change(run)
    },
    transfer.signal,
  )
  const success = isGood(status) && text !== '' && !isErrorReply(text)
  if (status) record.answer = success ? text : status >= 500 ? failedAnswer : ''
  record.answerEndTime = Date.now()
  change(run, { pending: false, success })
  await save(run)
  if (record.uid) change(run)
  runs.delete(run)
}

function begin(message: AiChatMessage) {
  const run: Run = {
    record: { ...message, questionCreateTime: Date.now(), answerCreateTime: 0, answerEndTime: 0 },
    tasks: thinking,
    pending: true,
    success: true,
    transfer: new AbortController(),
    listeners: new Set(),
  }
  runs.add(run)
  void followTasks(run)
  void write(run)
  return run
}

function stop(run: Run) {
  if (!run.pending) return
  run.record.isStop = 1
  change(run, { pending: false })
  run.transfer.abort()
}

/** Whose talk it is, and about which company. */
export type Talk = Pick<AiChatMessage, 'entId' | 'entName' | 'userId'>

const runOf = ({ entId, entName, userId }: Talk) =>
  [...runs].find(
    ({ record }) => record.entId === entId && record.entName === entName && record.userId === userId,
  )

/** Tells each state of an answer; the returned action stops it. */
function watchRun(run: Run | undefined, listener: Listener) {
  if (!run) return () => {}
  run.listeners.add(listener)
  listener(stateOf(run))
  return () => stop(run)
}

const isHosted = () => getDeviceEnv() === 'Plus'

/**
 * An answer is written to its end and stored after its page has gone: that of a hosted page, which goes with its
 * frame, is written by the app around it.
 */
function watchInApp(type: string, subject: Talk, listener: Listener) {
  const { port1, port2 } = new MessageChannel()
  port1.onmessage = ({ data }: MessageEvent<AnswerState>) => listener(data)
  hostBridge.post({ type, subject, port: port2 }, [port2])
  return () => port1.postMessage('stop')
}

export const ask = (message: AiChatMessage, listener: Listener) =>
  isHosted() ? watchInApp('askAssistant', message, listener) : watchRun(begin(message), listener)

/** Goes on with the answer that is being written since an earlier visit. */
export const resume = (talk: Talk, listener: Listener) =>
  isHosted() ? watchInApp('resumeAnswer', talk, listener) : watchRun(runOf(talk), listener)

/** What a hosted page sends. The port takes the states of the answer there, and the wish to stop it back. */
interface HostedRequest<Subject> {
  subject: Subject
  port: MessagePort
}

export function askForFrame({ subject, port }: HostedRequest<AiChatMessage>) {
  port.onmessage = ask(subject, (state) => port.postMessage(state))
}
export function resumeForFrame({ subject, port }: HostedRequest<Talk>) {
  port.onmessage = resume(subject, (state) => port.postMessage(state))
}
