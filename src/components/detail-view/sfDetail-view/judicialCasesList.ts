import { defineDimensionList } from '../dimension-list'
import CaseCard from './judicial-case/case-card.vue'

export default defineDimensionList({
  // Without the sign the number above the list would take another unit.
  title: '司法案件_',
  apiName: 'sfaj',
  view: CaseCard,
  open: 'sfajDetail',
  hasAdvert: true,
})
