import { hasDocument, openDocument } from '@/hooks/document'
import { caseNumber, relatedDocuments } from '../case-fields'
import { defineDimensionList } from '../dimension-list'
import { recordsIn, saysNothing, type Field } from '../fields'

const title = '破产重整'

/** The first of the parties on one side. */
const party = (label: string, list: string): Field => ({
  label,
  value: (row) => recordsIn(row[list])[0]?.entityName,
  link: (row) => {
    const name = recordsIn(row[list])[0]?.entityName
    return saysNothing(name) ? undefined : { to: 'company', name }
  },
})

export default defineDimensionList({
  title,
  apiName: 'detail',
  extractType: 'bankruptcyOpenCase',
  hasAdvert: true,
  canOpen: ({ pdfUrl }) => hasDocument(pdfUrl),
  open: ({ pdfUrl }) => ({ to: 'action', run: () => openDocument(title, pdfUrl) }),
  card: {
    layout: 'rows',
    lines: [
      caseNumber,
      party('申请人', 'applicantList'),
      party('被申请人', 'respondentList'),
      { label: '经办法院', value: 'court' },
      { label: '公示日期', value: 'publicationDate' },
      { label: '管理人机构', value: 'managerOrg' },
      { label: '管理人\n主要负责人', value: 'managerInCharge' },
      { label: '破除类型', value: 'caseType' },
      relatedDocuments,
    ],
  },
})
