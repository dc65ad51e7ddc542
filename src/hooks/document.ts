import { config } from '@/config'
import { isWebAddress } from '@/common/web-address'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { appendQueryStr } from './util'

/** Shows the PDF document that a record names. It comes through the service, which keeps a copy. */
export function openDocument(title: string, address: unknown) {
  if (typeof address !== 'string' || !isWebAddress(address)) {
    promptUi.toast('没有找到这份文档')
    return
  }
  const pdfUrl = `${config.urlApi}file/downloadWebFile?fileUrl=${encodeURIComponent(address)}`
  pageStack.push(appendQueryStr('/pages/tools/webviewPdf', { title, pdfUrl }))
}
