import { defineDimensionList } from '../dimension-list'
import { listingFirst } from '../listing'

export default defineDimensionList({
  title: '历史严重违法',
  apiName: 'basicInfo',
  extractType: 'yzwflsList',
  card: listingFirst({ in: 'inRegOrg', out: 'outRegOrg' }, () => true),
})
