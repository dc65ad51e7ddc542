import type { FeedbackForm } from '@/api/feedback'
import type { CompanyHint } from '@/api/search'
import { isTold } from '@/common/failure'
import { isComplete } from '@/common/form-check'
import { underIndicator } from '@/common/loading'
import { logFailure } from '@/common/log'
import { loginMark } from '@/common/login'
import { $api } from '@/common/request'
import { isMobileNumber } from '@/hooks/smscode'
import { promptUi } from '@/platform/prompt-ui'
import { runMemory } from '@/platform/run-memory'

const wrongData = '1'
const brokenFunction = '2'

export const fdlist = [
  { label: '数据异常', value: wrongData },
  { label: '功能异常', value: brokenFunction },
  { label: '其他反馈', value: '3' },
]

export const functionlist = ['查公司', '查老板', '查风险', '查文书', '找客户', '批量查询', '其他']

export const asksForEntity = ({ feedBackType }: FeedbackForm) => feedBackType === wrongData
export const asksForFunction = ({ feedBackType }: FeedbackForm) => feedBackType === brokenFunction

export const defaultFormdata = (fields: Partial<FeedbackForm> = {}): FeedbackForm => ({
  mobile: '',
  entityName: '',
  feedBackType: wrongData,
  functionType: '',
  questionDesc: '',
  attachList: [],
  ...fields,
})

/**
 * The form that is being filled in on a page. It survives a reload, to which whoever leaves for a screenshot may come
 * back.
 */
export function draftOf(page: string) {
  const key = `feedback_draft ${page}`
  return {
    keep: (form: FeedbackForm) => runMemory.set(key, JSON.stringify({ mark: loginMark(), form })),
    drop: () => runMemory.set(key, ''),
    read(): FeedbackForm | undefined {
      const kept = runMemory.get(key)
      const { mark, form } = kept ? (JSON.parse(kept) as { mark: string; form: FeedbackForm }) : {}
      return mark === loginMark() ? form : undefined
    },
  }
}

const shortestHint = 2

export async function searchEntHint(key = ''): Promise<CompanyHint[]> {
  if (key.length < shortestHint) return []
  try {
    return (await $api.searchHint({ key }))?.data ?? []
  } catch (error) {
    logFailure('企业提示', error)
    return []
  }
}

const shortestDescription = 10
const failure = '提交失败，请重试'

/** Sends a complete form. False when it was not accepted, of which the user has been told. */
export async function feedBackCommit(form: FeedbackForm) {
  const isReady = isComplete([
    [!asksForEntity(form) || form.entityName, '请填写相关主体'],
    [!asksForFunction(form) || form.functionType, '请选择相关功能'],
    [form.questionDesc.length >= shortestDescription, '问题描述不能少于10个字'],
    [isMobileNumber(form.mobile), '请输入正确的手机号'],
  ])
  if (!isReady) return false
  try {
    // Without a reply the login has ended, and the next one is open.
    if (!(await underIndicator(() => $api.feedBackCommit(form), '提交中'))) return false
    promptUi.toast({ title: '提交成功', icon: 'success' })
    return true
  } catch (error) {
    logFailure('反馈没有提交', error)
    if (!isTold(error)) promptUi.toast(failure)
    return false
  }
}
