import { get, postForm, type Fields } from './call'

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
  reportRestartCreate: get<Fields>('/query/report/restartCreate'),
}
