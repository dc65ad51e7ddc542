import { caseNumber } from '../case-fields'
import { defineDimensionList } from '../dimension-list'
import { day } from '../fields'
import { sides } from './cases/sides'

export default defineDimensionList({
  title: '立案信息',
  apiName: 'courtLian',
  hasAdvert: true,
  open: 'judicialRisK-laxxDetail',
  card: {
    layout: 'rows',
    lines: [
      caseNumber,
      { label: '案由', value: 'caseReason' },
      { label: '当事人', draw: sides('parties') },
      { label: '法院名称', value: 'courtname' },
      { label: '立案日期', value: day('regDate') },
    ],
  },
})
