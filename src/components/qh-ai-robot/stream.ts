import { config } from '@/config'
import { httpTransport } from '@/platform/http-transport'

interface Question {
  question: string
  entName: string
  userId?: string
  sessionId: string
  /** What was said before. */
  before?: { question?: string; answer?: string }
}

/** How an answer ended. Without a status the connection broke, or the user stopped it. */
interface AnswerEnd {
  status: number
  text: string
}

/**
 * Asks the assistant. The text so far comes each time that more of it arrives. The assistant is told neither who
 * asks nor from which phone.
 */
export async function streamAnswer(
  { question, entName, userId = '', sessionId, before }: Question,
  onText: (text: string) => void,
  signal?: AbortSignal,
): Promise<AnswerEnd> {
  let text = ''
  const turns = [
    { role: 'user', content: before?.question ?? '' },
    { role: 'system', content: before?.answer ?? '' },
    { role: 'user', content: question },
  ]
  const body = {
    user_question: JSON.stringify(turns),
    company_name: entName,
    user_id: userId,
    session_id: sessionId,
  }
  try {
    const { status } = await httpTransport.stream(
      {
        url: `${config.urlApi}ai/robot/deepseek/stream_qa/`,
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify(body),
      },
      (part) => {
        text += part
        if (part) onText(text)
      },
      signal,
    )
    return { status, text }
  } catch {
    return { status: 0, text }
  }
}

/** The backend tells a failure as a JSON record in place of the answer. A number or a word is an answer. */
export function isErrorReply(text: string) {
  // A network that asks for its own login first answers with that page.
  if (/^\s*<(!|html|head|meta|script)/i.test(text)) return true
  if (!text.trimStart().startsWith('{')) return false
  try {
    JSON.parse(text)
    return true
  } catch {
    return false
  }
}
