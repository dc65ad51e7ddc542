import { postForm, postJson } from './call'

/** A question about a company with its answer. */
export interface AiChatMessage {
  question: string
  /** Of one showing; also names the session in which the answer is written. */
  renderId: string
  entId: string
  entName: string
  /** 1 asked, 2 asked again. */
  chatType: 1 | 2
  /** What the question may refer to. */
  lastChat?: AiChatMessage
  userId?: string
  /** Times in ms; 0 until it happens. */
  questionCreateTime?: number
  answerCreateTime?: number
  answerEndTime?: number
  answer?: string
  /** 1: the user stopped the answer. */
  isStop?: number
  /** Of the stored exchange. */
  uid?: string
  /** 0 none, 1 like, 2 dislike. */
  userComment?: number
  feedback?: string
}

interface AskedCompany {
  entId: string
  entName: string
}

export interface SuggestedQuestion {
  id?: string
  content?: string
  /** The text of a question that follows from another. */
  result?: string
}

/** What the backend has done so far: chosen kinds of data, fetched them, looked at them. */
export interface AiSessionState {
  process01?: string[]
  process02?: string[]
  process03?: string[]
}

export const assistant = {
  aiIsAiSampleEnt: postForm<AskedCompany, { isSample: boolean }>('ai/robot/isSampleEnt'),
  /** `excludeIds`: questions that were shown before, separated by ",". */
  aiRandom3question: postForm<AskedCompany & { userId: string; excludeIds: string }, SuggestedQuestion[]>(
    'ai/robot/random3question',
  ),
  aiRandom3questionByQuestion: postJson<
    { user_question: string; company_name: string; user_id: string },
    SuggestedQuestion[]
  >('ai/robot/deepseek/gen_next_question/'),
  queryAiChatSessionState: postJson<{ sessionId: string; session_id: string }, AiSessionState>(
    'ai/robot/deepseek/get_session_state/',
  ),
  aiSaveAiChat: postForm<AiChatMessage, { uid?: string }>('ai/robot/chat/save'),
  /** Newest first. */
  aiQueryAiChat: postForm<AskedCompany, AiChatMessage[]>('ai/robot/chat/query'),
  aiClearAiChat: postForm<AskedCompany, boolean>('ai/robot/chat/clear'),
  /** `op`: 0 no rating, 1 like, 2 dislike, 4 asked again, 5 feedback. */
  aiEvaluateAiChat: postForm<{ uid: string; op: number; content?: string }, boolean>(
    'ai/robot/chat/evaluate',
  ),
}
