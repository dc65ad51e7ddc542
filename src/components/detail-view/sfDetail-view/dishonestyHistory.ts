import { defineDimensionList } from '../dimension-list'
import { dishonestyCard } from './cases/dishonesty'

export default defineDimensionList({
  title: '历史失信被执行人',
  apiName: 'detail',
  extractType: 'sxrlsList',
  card: dishonestyCard,
  open: 'judicialRisK-dishonestyDetail-history',
})
