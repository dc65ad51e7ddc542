import { defineDimensionList } from '../dimension-list'
import CaseCard from './judicial-case/case-card.vue'

export default defineDimensionList({
  // The list page leaves off the sign at the end.
  title: '司法案件_',
  apiName: 'sfaj',
  view: CaseCard,
  open: 'sfajDetail',
  hasAdvert: true,
})
