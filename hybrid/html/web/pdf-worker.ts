// A worker gets nothing of what its page has loaded.
import '@/older-browsers'
import 'pdfjs-dist/legacy/build/pdf.worker.min.mjs'
