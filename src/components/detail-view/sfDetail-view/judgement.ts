import { caseNumber } from '../case-fields'
import { defineDimensionList } from '../dimension-list'
import { outcome } from './cases/outcome'

export default defineDimensionList({
  title: '裁判文书',
  apiName: 'judgement',
  hasAdvert: true,
  open: 'judicialRisK-judgementDetail',
  card: {
    layout: 'rows',
    lines: [
      { label: '', value: 'title', showAll: true },
      caseNumber,
      { label: '案件身份', value: 'standPoint' },
      { label: '案由', value: 'caseCause' },
      outcome,
      { label: '裁判日期', value: 'judgeDate' },
      { label: '公布日期', value: 'publishDate' },
    ],
  },
})
