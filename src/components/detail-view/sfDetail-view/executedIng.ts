import { defineDimensionList } from '../dimension-list'
import { executedCard } from './cases/executed'

export default defineDimensionList({
  title: '被执行人',
  apiName: 'detail',
  extractType: 'zxzList',
  card: executedCard,
  open: 'judicialRisK-executedIngDetail',
})
