import { defineDimensionList } from '../dimension-list'
import { endedOn, finalCaseCard } from './cases/executed'

export default defineDimensionList({
  title: '历史终本案件',
  apiName: 'detail',
  extractType: 'zblsList',
  card: finalCaseCard({ more: [endedOn] }),
  open: 'judicialRisK-executedXXDetail-zhongben-history',
})
