import { defineDimensionList } from '../dimension-list'
import { executedCard } from './cases/executed'

export default defineDimensionList({
  title: '历史被执行人',
  apiName: 'detail',
  extractType: 'lsList',
  card: executedCard,
  open: 'judicialRisK-executedIngDetail-history',
})
