import { defineDimensionList } from '../dimension-list'
import { dishonestyCard } from './cases/dishonesty'

export default defineDimensionList({
  title: '失信被执行人',
  apiName: 'detail',
  extractType: 'sxrsxzList',
  card: dishonestyCard,
  // Some pages show past entries here too.
  open: (row, { listKey }) => ({
    to: 'record',
    dataType: `judicialRisK-dishonestyDetail${listKey === 'sxrlsList' ? '-history' : ''}`,
    itemData: row,
  }),
})
