import { getDocument, GlobalWorkerOptions, type PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs'
import workerUrl from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?url'
import { httpTransport } from '@/platform/http-transport'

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

/** Documents are read from the web only. */
export function documentAddress(file: string) {
  const { protocol, href } = new URL(file, location.href)
  if (!file || !/^https?:$/.test(protocol)) throw new Error('Not a web address')
  return href
}

export const openDocument = (file: string): Promise<PDFDocumentProxy> =>
  getDocument({ ...options, url: documentAddress(file) }).promise

function save(file: Blob, name: string) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

/** Saves the document on the phone. One that this page may not read is left to the browser. */
export async function downloadDocument(file: string, title: string) {
  const url = documentAddress(file)
  const reply = await httpTransport.download(url).catch(() => undefined)
  if (!reply) {
    location.assign(url)
    return
  }
  const start = await reply.file.slice(0, 1024).text()
  if (reply.status !== 200 || !start.includes('%PDF-')) throw new Error('No document came')
  save(reply.file, `${title || 'document'}.pdf`)
}
