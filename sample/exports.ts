import { randomUUID } from 'node:crypto'
import type { ReportRecord } from '../src/api/reports'
import type { Account } from './accounts'
import { sendMail } from './outbox'
import { perAccount } from './per-account'
import type { Company } from './world/entities'
import { trials } from './world/trials'

export type ExportKind = 'advance_search' | 'paid_report' | 'senior_search'

/** A file that a user had made. It is ready after a while. */
interface ExportedFile {
  reportNo: string
  kind: ExportKind
  name: string
  fileType: string
  sendEmail: string
  /** When it was ordered, or ordered again. */
  orderedAt: number
  /** The first try ends in a failure. */
  fails?: boolean
  /** What a report is about. */
  report?: { company: Company; groupIds: string[]; orderNo: string }
}

/** Newest first. */
export const exportsOf = perAccount(() => [] as ExportedFile[])

const makingTime = 6000

const states = {
  making: { state: 1, stateMsg: '生成中' },
  done: { state: 2, stateMsg: '已完成' },
  failed: { state: -1, stateMsg: '生成失败' },
}
export function stateOf({ orderedAt, fails }: ExportedFile) {
  if (Date.now() - orderedAt < makingTime) return states.making
  return fails ? states.failed : states.done
}

export function deliver({ name, fileType, sendEmail, reportNo }: ExportedFile) {
  if (sendEmail) sendMail(sendEmail, `${name}（${fileType}）`, `文件编号 ${reportNo}`)
}

export function addExport(account: Account, file: Omit<ExportedFile, 'reportNo' | 'orderedAt'>) {
  // Whoever knows a number can read the file: nobody guesses one.
  const made = {
    ...file,
    reportNo: randomUUID(),
    orderedAt: Date.now(),
    fails: file.name === trials.reportFails,
  }
  exportsOf(account).unshift(made)
  setTimeout(() => stateOf(made) === states.done && deliver(made), makingTime).unref()
  return made
}

const titles: Record<ExportKind, string> = {
  advance_search: '找客户导出',
  paid_report: '企业报告',
  senior_search: '企业查询导出',
}

const timeText = (time: number) => new Date(time + 8 * 3600_000).toISOString().slice(0, 19).replace('T', ' ')

export function exportRecord(file: ExportedFile): ReportRecord {
  const { reportNo, kind, name, fileType, sendEmail, orderedAt, report } = file
  const status = stateOf(file)
  return {
    reportNo,
    sourceOrderNo: report?.orderNo,
    ...status,
    dataType: titles[kind],
    finishTime: status === states.done ? timeText(orderedAt + makingTime) : '',
    name,
    fileType,
    sendEmail,
  }
}
