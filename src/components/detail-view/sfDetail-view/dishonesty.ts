import { defineDimensionList } from '../dimension-list'
import { dishonestyCard } from './cases/dishonesty'

export default defineDimensionList({
  title: '失信被执行人',
  apiName: 'detail',
  extractType: 'sxrsxzList',
  card: dishonestyCard,
  open: 'judicialRisK-dishonestyDetail',
})
