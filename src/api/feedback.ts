import { postForm, type Fields } from './call'

export interface FeedbackForm {
  mobile: string
  /** The company or person that wrong data is about. */
  entityName: string
  /** 1 wrong data, 2 a function that fails, 3 anything else. */
  feedBackType: string
  /** The function that fails. */
  functionType: string
  questionDesc: string
  /** Ids of uploaded pictures. */
  attachList: string[]
}

export const feedback = {
  feedBackCommit: postForm<FeedbackForm>('feedBack/commit'),
  feedback: postForm<Fields>('feedback'),
}
