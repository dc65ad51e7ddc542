import { config } from '@/config'
import { isWebAddress } from '@/common/web-address'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { appendQueryStr } from './util'

/** The page that shows a PDF document. It comes through the service, which keeps a copy. */
export const documentPage = (title: string, address: string) =>
  appendQueryStr('/pages/tools/webviewPdf', {
    title,
    pdfUrl: `${config.urlApi}file/downloadWebFile?fileUrl=${encodeURIComponent(address)}`,
  })

/** Shows a report that the service has made. */
export const openReport = (title: string, reportNo: string) =>
  pageStack.push(
    appendQueryStr('/pages/tools/webviewPdf', {
      title,
      pdfUrl: `${config.urlApi}file/downloadReportFile?reportNo=${encodeURIComponent(reportNo)}`,
    }),
  )

/** Shows the PDF document that a record names. */
export function openDocument(title: string, address: unknown) {
  if (typeof address !== 'string' || !isWebAddress(address)) {
    promptUi.toast('没有找到这份文档')
    return
  }
  pageStack.push(documentPage(title, address))
}
