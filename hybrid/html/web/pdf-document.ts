import { getDocument, GlobalWorkerOptions, type PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs'
// As a worker it is built like the app itself: as it comes, iPhones of 2022 can't read it.
import workerUrl from './pdf-worker?worker&url'
import { isOwnAddress } from '@/common/web-address'
import { httpTransport } from '@/platform/http-transport'
import { saveFile } from '@/platform/media-access'

GlobalWorkerOptions.workerSrc = workerUrl

/** What documents leave out: character maps, fonts and picture decoders. build/pdf-files.ts lays them there. */
const supplies = new URL(import.meta.env.DEV ? '/node_modules/pdfjs-dist/' : '/hybrid/pdfjs/', location.href)
  .href

const options = {
  cMapUrl: `${supplies}cmaps/`,
  standardFontDataUrl: `${supplies}standard_fonts/`,
  wasmUrl: `${supplies}wasm/`,
  useSystemFonts: true,
}

/** Only documents that come through the service: any other would look like one of its own here. */
export function documentAddress(file: string) {
  const { href } = new URL(file, location.href)
  if (!file || !isOwnAddress(href)) throw new Error('Not a document of the service')
  return href
}

export const openDocument = (file: string): Promise<PDFDocumentProxy> =>
  getDocument({ ...options, url: documentAddress(file) }).promise

/** Saves the document on the phone. */
export async function downloadDocument(file: string, title: string) {
  const { status, file: document } = await httpTransport.download(documentAddress(file))
  const start = await document.slice(0, 1024).text()
  if (status !== 200 || !start.includes('%PDF-')) throw new Error('No document came')
  saveFile(document, `${title || 'document'}.pdf`)
}
