import { postForm, type Fields } from './call'

export const feedback = {
  feedBackCommit: postForm<Fields>('feedBack/commit'),
  feedback: postForm<Fields>('feedback'),
}
