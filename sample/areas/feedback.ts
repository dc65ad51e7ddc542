import { calls } from '../../src/api'
import { forUsers, handlers, refuse } from '../handlers'
import { isStored } from '../uploads'

/** A list in a form comes as JSON. */
function listOf(text: string): unknown[] {
  try {
    return JSON.parse(text) as unknown[]
  } catch {
    return []
  }
}

export const feedback = handlers(calls.feedback, {
  feedBackCommit: forUsers(({ questionDesc, attachList }) => {
    if (!questionDesc?.trim()) return refuse('请填写问题描述')
    return listOf(attachList).every(isStored) ? undefined : refuse('图片已失效，请重新上传')
  }),
})
