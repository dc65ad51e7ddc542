import { randomUUID } from 'node:crypto'
import { calls } from '../../src/api'
import type { AiChatMessage } from '../../src/api/assistant'
import { questionsFor } from '../assistant/answers'
import { sessionState } from '../assistant/stream'
import type { Account } from '../accounts'
import { handlers } from '../handlers'
import { perAccount } from '../per-account'
import { findCompany } from '../world/links'
import { Random } from '../world/random'

/** Newest first. Guests keep nothing. */
const chatsOf = perAccount(() => [] as AiChatMessage[])
const batches = perAccount(() => ({ shown: 0 }))

const companyOf = ({ entId, entName }: { entId?: string; entName?: string }) =>
  findCompany(entId ?? '') ?? findCompany(entName ?? '')

const isAbout =
  ({ entId, entName }: { entId: string; entName: string }) =>
  (chat: AiChatMessage) =>
    entId ? chat.entId === entId : chat.entName === entName

const chatOf = (account: Account | undefined, uid: string) =>
  account && chatsOf(account).find((chat) => chat.uid === uid)

const suggestionCount = 3

export const assistant = handlers(calls.assistant, {
  aiIsAiSampleEnt: (company) => ({ isSample: Boolean(companyOf(company)) }),

  aiRandom3question(request, { account }) {
    const company = companyOf(request)
    if (!company) return []
    const excluded = new Set(request.excludeIds?.split(','))
    const questions = questionsFor(company).map((content, index) => ({ id: String(index + 1), content }))
    const batch = account ? ++batches(account).shown : 0
    const fresh = questions.filter(({ id }) => !excluded.has(id))
    return new Random(`${company.name} ${batch}`).take(fresh, suggestionCount)
  },
  aiRandom3questionByQuestion({ user_question, company_name }) {
    const company = findCompany(company_name)
    const questions = company ? questionsFor(company).filter((question) => question !== user_question) : []
    return new Random(user_question).take(questions, suggestionCount).map((result) => ({ result }))
  },
  queryAiChatSessionState: ({ sessionId }) => sessionState(sessionId),

  aiSaveAiChat(received, { account }) {
    const { question = '', answer, entId = '', entName = '', renderId = '', isStop, chatType } = received
    const uid = randomUUID()
    if (account)
      chatsOf(account).unshift({
        uid,
        question,
        answer,
        entId,
        entName,
        renderId,
        chatType: chatType === '2' ? 2 : 1,
        isStop: isStop ? 1 : undefined,
      })
    return { uid }
  },
  aiQueryAiChat: (company, { account }) => (account ? chatsOf(account).filter(isAbout(company)) : []),
  aiClearAiChat(company, { account }) {
    if (!account) return true
    const chats = chatsOf(account)
    chats.splice(0, chats.length, ...chats.filter((chat) => !isAbout(company)(chat)))
    return true
  },
  aiEvaluateAiChat({ uid, op, content }, { account }) {
    const chat = chatOf(account, uid)
    const rating = Number(op)
    if (chat && rating <= 2) chat.userComment = rating
    if (chat && rating === 5) chat.feedback = content
    return true
  },
})
