import { hasDocument, openDocument } from '@/hooks/document'
import { defineDimensionList } from '../dimension-list'

const title = '企业公告'

export default defineDimensionList({
  title,
  apiName: 'detail',
  extractType: 'listingNotice',
  hasAdvert: true,
  open: ({ pdfUrl }) => ({ to: 'action', run: () => openDocument(title, pdfUrl) }),
  canOpen: ({ pdfUrl }) => hasDocument(pdfUrl),
  card: {
    layout: 'rows',
    lines: [
      { label: '', value: 'title', showAll: true },
      { label: '', value: 'publishDate', color: () => 'var(--text-3)' },
    ],
  },
})
