import type { HttpBindings } from '@hono/node-server'
import { Hono } from 'hono'
import { stream } from 'hono/streaming'
import type { AiSessionState } from '../../src/api/assistant'
import { findCompany } from '../world/links'
import { topicOf } from './answers'

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/** How far the answer of a session is. */
const sessions = new Map<string, AiSessionState>()
export const sessionState = (id: string): AiSessionState => sessions.get(id) ?? {}

const pieceLength = 6
const pieceTime = 40
const thinkingTime = 900

/**
 * Words in a question that make the assistant end in an unusual way:
 *
 * | word | answer |
 * | --- | --- |
 * | 样例失败 | the service fails |
 * | 样例停顿 | it stops writing for half a minute |
 * | 样例中断 | the connection breaks in the middle |
 */
const trials = { failure: '样例失败', stall: '样例停顿', breakOff: '样例中断' }

/** The assistant: answers from the company's own records, and writes while one watches. */
export const answers = new Hono<{ Bindings: HttpBindings }>()
answers.post('/api/ai/robot/deepseek/stream_qa/', async (context) => {
  const request: Record<string, string> = await context.req.json()
  const turns: { content: string }[] = JSON.parse(request.user_question ?? '[]')
  const question = turns.at(-1)?.content ?? ''
  const sessionId = request.session_id ?? ''
  if (question.includes(trials.failure)) return context.text('服务繁忙', 502)

  const company = findCompany(request.company_name ?? '')
  if (!company) return context.json({ status: false, message: '没有找到这家企业' })

  const { kinds, answer } = topicOf(question)
  const text = answer(company, question)
  // Browsers hold back the first 1024 bytes of a plain text while they guess its type.
  context.header('X-Content-Type-Options', 'nosniff')
  return stream(context, async (writer) => {
    sessions.set(sessionId, { process01: ['判定'] })
    await pause(thinkingTime)
    sessions.set(sessionId, {
      process01: ['判定'],
      process02: kinds.map((kind) => `${kind}-${company.name}`),
    })
    await pause(thinkingTime)
    for (let start = 0; start < text.length && !writer.aborted; start += pieceLength) {
      if (start > text.length / 2) {
        if (question.includes(trials.breakOff)) return void context.env.outgoing.destroy()
        if (question.includes(trials.stall) && start - pieceLength <= text.length / 2) await pause(30_000)
      }
      await writer.write(text.slice(start, start + pieceLength))
      await pause(pieceTime)
    }
    sessions.delete(sessionId)
  })
})
