import { defineDimensionList } from '../dimension-list'
import { listingFirst } from '../listing'

export default defineDimensionList({
  title: '严重违法',
  apiName: 'basicInfo',
  extractType: 'yzwflrList',
  card: listingFirst({ in: 'inRegOrg', out: 'outRegOrg' }, ({ ycState }) => Number(ycState) === 1),
})
