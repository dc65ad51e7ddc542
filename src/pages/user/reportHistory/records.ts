import type { ReportRecord } from '@/api/reports'
import { underIndicator } from '@/common/loading'
import { $api, knownToUser } from '@/common/request'
import { ownList } from '@/common/texts'
import { validEmail } from '@/common/util'
import { openReport } from '@/hooks/document'
import { useRowPager } from '@/hooks/pager'
import { promptUi } from '@/platform/prompt-ui'

export interface RecordTab {
  name: string
  /** Kinds of records, as the backend calls them. */
  reportType: string
  /** Label of the record's name. */
  subject: string
  /** Reports can be read, and found by a word. */
  isReport?: true
}

export const tablist: RecordTab[] = [
  { name: '找客户', reportType: 'advance_search_pay,advance_search', subject: '报告企业' },
  { name: '企业报告', reportType: 'report,paid_report', subject: '报告企业', isReport: true },
  { name: '企业查询', reportType: 'senior_search,senior_search_pay', subject: '查询关键词' },
]

export type RecordAction = '设置邮箱' | '重新发送' | '查看报告' | '重新生成'

const making = [0, 1]
const finished = 2
const failed = [-1, -10, -11]

/** What can be done with a record, by how far it is. */
export function actionsOf(record: ReportRecord, { isReport }: RecordTab): RecordAction[] {
  const state = Number(record.state)
  if (failed.includes(state)) return ['重新生成']
  if (state !== finished) return []
  if (!isReport) return ['设置邮箱']
  // A report that went nowhere yet still needs an address.
  return [record.sendEmail ? '重新发送' : '设置邮箱', '查看报告']
}

export const toneOf = ({ state }: ReportRecord) =>
  making.includes(Number(state)) ? 'blue' : failed.includes(Number(state)) ? 'red' : 'green'

const mostRows = 100

export const useRecords = ({ reportType }: RecordTab, keywords: () => string) =>
  useRowPager({
    limit: mostRows,
    fetch: (page) =>
      $api.reportQueryPage({ page, limit: 10, keywords: keywords(), reportType, fileType: '' }),
    canChange: true,
    read: ({ data }) => ({ rows: ownList(data?.records, data?.total), total: data?.total }),
  })

/** A file that was made on the web site can't be made or sent again from here. */
function checkOrigin({ reportNo }: ReportRecord) {
  if (String(reportNo).startsWith('WEB')) throw new Error('网页端生成的报告暂不支持')
}

async function restartCreate(record: ReportRecord) {
  checkOrigin(record)
  const reply = await $api.reportRestartCreate({ reportNo: record.reportNo })
  if (!reply) throw knownToUser
  const state = Number(reply.data?.state)
  if (!(state >= 0 && state <= finished)) throw new Error('生成异常，请重试')
  Object.assign(record, { state: making[0], stateMsg: '生成中' })
}

async function restartSend(record: ReportRecord) {
  checkOrigin(record)
  if (!(await $api.reportRestartSend({ reportNo: record.reportNo }))) throw knownToUser
}

export async function sendTo(record: ReportRecord, sendEmail: string) {
  if (!validEmail(sendEmail)) throw new Error('请输入正确的邮箱')
  if (!(await $api.reportRestartSend({ reportNo: record.reportNo, sendEmail }))) throw knownToUser
  record.sendEmail = sendEmail
}

function view({ fileType, name, reportNo }: ReportRecord) {
  if (fileType === 'pdf') openReport(name, reportNo)
  else promptUi.toast(`${fileType}类型暂不支持在线查看`)
}

/** What the service has to do. */
const requests: Partial<
  Record<RecordAction, [(record: ReportRecord) => Promise<void>, done: string, failed: string]>
> = {
  重新生成: [restartCreate, '报告生成中', '生成失败，请重试'],
  重新发送: [restartSend, '您的请求已接收，请留意邮箱通知', '设置失败，请重试'],
}

export async function act(action: RecordAction, record: ReportRecord) {
  if (action === '查看报告') view(record)
  const [request, done, failure] = requests[action] ?? []
  if (!request) return
  try {
    await underIndicator(() => request(record), '加载中')
    promptUi.toast({ title: done!, icon: 'success' })
  } catch (error) {
    const { msg, message } = (error ?? {}) as { msg?: string; message?: string }
    if (error !== knownToUser) promptUi.toast(msg || message || failure!)
  }
}
