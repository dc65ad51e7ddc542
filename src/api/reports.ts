import { get, postForm, type Fields } from './call'

/** Orders a company's report as files, which an e-mail brings to the address when one is given. */
export interface BillOrderRequest {
  functionType: 'paid_report'
  selectConditionDataName: string
  sendEmail: string
  /** JSON text of the company, its `fileType` and the modules of the report (`groupIdList`). */
  selectConditionData: string
}

export const reports = {
  /** Whether the order's company has a finished report. */
  reportExist: get<{ entName: string; sourceOrderNo: string; reportType: string; fileType: string }, boolean>(
    '/query/report/exist',
  ),
  reportCreate: get<Fields>('/query/report/create'),
  reportRestartSend: get<Fields>('/query/report/restartSend'),
  reportQueryPage: get<Fields>('/query/report/queryPage'),
  checkReportValid: get<Fields>('/query/report/checkReportValid'),
  queryEntReportModule: postForm<Fields>('report/paid/queryModule'),
  createBillOrder: postForm<BillOrderRequest, { billNo?: string }>('pay/app/createOrderForExport'),
  reportRestartCreate: get<Fields>('/query/report/restartCreate'),
}
