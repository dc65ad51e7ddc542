import { calls } from '../../src/api'
import { addExport, deliver, exportRecord, exportsOf, type ExportKind } from '../exports'
import { forUsers, handlers, refuse } from '../handlers'
import { findOrder } from '../orders'
import { pageOf } from '../paging'
import { modules } from '../report/sections'
import { findCompany } from '../world/links'

interface ReportChoice {
  entid?: string
  entName?: string
  /** Joined by ",". */
  fileType?: string
  groupIdList?: string
}

const noFile = () => refuse('没有找到这份文件')
const withEnd = (fileType: string) => (fileType === 'word' ? 'docx' : fileType)

export const reports = handlers(calls.reports, {
  /** The sample backend makes no reports ahead. */
  reportExist: () => false,

  queryEntReportModule: ({ entid, entName }) => ({
    list:
      findCompany(entid) || findCompany(entName)
        ? modules.map(({ groupId, groupName }) => ({ groupId, groupName }))
        : [],
  }),
  createBillOrder: forUsers(({ sendEmail, selectConditionData }, { account }) => {
    const choice = JSON.parse(selectConditionData || '{}') as ReportChoice
    const company = findCompany(choice.entid ?? '') ?? findCompany(choice.entName ?? '')
    if (!company) return {}
    const files = (choice.fileType ?? 'pdf').split(',').map((fileType) =>
      addExport(account, {
        kind: 'paid_report',
        name: company.name,
        fileType: withEnd(fileType),
        sendEmail,
        report: { company, groupIds: choice.groupIdList?.split(',') ?? [], orderNo: `B${Date.now()}` },
      }),
    )
    return { billNo: files[0]!.reportNo }
  }),
  reportCreate: forUsers(({ entName, sourceOrderNo, sendEmail }, { account }) => {
    const company = findCompany(entName)
    if (!company) return { state: 3, stateMsg: '' }
    const groupIds = modules.map(({ groupId }) => groupId)
    const orderNo = findOrder(sourceOrderNo)?.orderNo ?? ''
    const report = { company, groupIds, orderNo }
    addExport(account, { kind: 'paid_report', name: entName, fileType: 'pdf', sendEmail, report })
    return { state: '0' }
  }),

  reportQueryPage: forUsers(({ page, limit, keywords, reportType }, { account }) => {
    const kinds = reportType.split(',') as ExportKind[]
    const found = exportsOf(account).filter(
      ({ kind, name }) => kinds.includes(kind) && name.includes(keywords ?? ''),
    )
    return { total: found.length, records: pageOf(found, page, limit).map(exportRecord) }
  }),
  reportRestartSend: forUsers(({ reportNo, sendEmail }, { account }) => {
    const file = exportsOf(account).find((one) => one.reportNo === reportNo)
    if (!file) return noFile()
    if (sendEmail) file.sendEmail = sendEmail
    if (!file.sendEmail) return refuse('请先设置接收邮箱')
    deliver(file)
    return undefined
  }),
  reportRestartCreate: forUsers(({ reportNo }, { account }) => {
    const file = exportsOf(account).find((one) => one.reportNo === reportNo)
    if (!file) return noFile()
    Object.assign(file, { orderedAt: Date.now(), fails: false })
    return { state: 0 }
  }),
})
