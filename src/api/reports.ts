import { get, postForm, type Fields } from './call'

/** Orders a company's report as files, which an e-mail brings to the address when one is given. */
interface BillOrderRequest {
  functionType: 'paid_report'
  selectConditionDataName: string
  sendEmail: string
  /** JSON text of the company, its `fileType` and the modules of the report (`groupIdList`). */
  selectConditionData: string
}

/** A part of the report that the backend offers for a company. */
export interface ReportModuleGroup {
  groupId: string
  groupName: string
}

/** A file that was made from a search or of a company. */
export interface ReportRecord {
  reportNo: string
  /** The query order that the report was made from. */
  sourceOrderNo?: string
  /** 0 and 1 being made, 2 finished, -1, -10 and -11 failed. */
  state: number
  stateMsg: string
  dataType: string
  finishTime: string
  /** The company, or the words of the search. */
  name: string
  fileType: string
  sendEmail: string
}

interface ReportCreateRequest {
  entName: string
  sourceOrderNo: string
  reportType: 'report'
  fileType: 'pdf'
  sendEmail: string
}

export const reports = {
  /** Whether the order's company has a finished report. */
  reportExist: get<{ entName: string; sourceOrderNo: string; reportType: string; fileType: string }, boolean>(
    '/query/report/exist',
  ),
  /** `state` "0" to "2": accepted; "-11": today's reports are used up; -4: it was made before. */
  reportCreate: get<ReportCreateRequest, { state: number | string; stateMsg?: string }>(
    '/query/report/create',
  ),
  reportRestartSend: get<{ reportNo: string; sendEmail?: string }>('/query/report/restartSend'),
  /** `reportType`: the kinds of records, separated by ",". */
  reportQueryPage: get<
    { page: number; limit: number; keywords: string; reportType: string; fileType: string },
    { total: number; records: ReportRecord[] }
  >('/query/report/queryPage'),
  checkReportValid: get<Fields>('/query/report/checkReportValid'),
  queryEntReportModule: postForm<
    { entid: string; entId: string; entName: string; orderNo: string },
    { list: ReportModuleGroup[] }
  >('report/paid/queryModule'),
  createBillOrder: postForm<BillOrderRequest, { billNo?: string }>('pay/app/createOrderForExport'),
  /** `state` 0 to 2: the file is made again. */
  reportRestartCreate: get<{ reportNo: string }, { state: number }>('/query/report/restartCreate'),
}
