import { postForm, postJson, type Fields } from './call'

export const assistant = {
  aiIsAiSampleEnt: postForm<Fields>('ai/robot/isSampleEnt'),
  aiRandom3question: postForm<Fields>('ai/robot/random3question'),
  aiRandom3questionByQuestion: postJson<Fields>('ai/robot/deepseek/gen_next_question/'),
  queryAiChatSessionState: postJson<Fields>('ai/robot/deepseek/get_session_state/'),
  aiSaveAiChat: postForm<Fields>('ai/robot/chat/save'),
  aiQueryAiChat: postForm<Fields>('ai/robot/chat/query'),
  aiClearAiChat: postForm<Fields>('ai/robot/chat/clear'),
  aiEvaluateAiChat: postForm<Fields>('ai/robot/chat/evaluate'),
}
