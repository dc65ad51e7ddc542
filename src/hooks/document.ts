import { config } from '@/config'
import { sBlank } from '@/common/util'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { appendQueryStr } from './util'

const pdfPage = (title: string, file: string) =>
  appendQueryStr('/pages/tools/webviewPdf', { title, pdfUrl: `${config.urlApi}file/${file}` })

/** The page that shows a PDF document. It comes through the service, which keeps a copy. */
export const documentPage = (title: string, address: string) =>
  pdfPage(title, `downloadWebFile?fileUrl=${encodeURIComponent(address)}`)

/** Shows a report that the service has made. */
export const openReport = (title: string, reportNo: string) =>
  pageStack.push(pdfPage(title, `downloadReportFile?reportNo=${encodeURIComponent(reportNo)}`))

/** Whether a record names a document. What its address means is the service's matter. */
export const hasDocument = (address: unknown) => sBlank(address) !== '-'

/** Shows the PDF document that a record names. */
export function openDocument(title: string, address: unknown) {
  if (hasDocument(address)) pageStack.push(documentPage(title, String(address)))
  else promptUi.toast('没有找到这份文档')
}
