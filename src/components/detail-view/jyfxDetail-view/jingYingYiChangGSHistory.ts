import { defineDimensionList } from '../dimension-list'
import { listingFirst } from '../listing'

export default defineDimensionList({
  title: '历史经营异常',
  apiName: 'basicInfo',
  extractType: 'jyyclsList',
  card: listingFirst({ in: 'yrRegOrg', out: 'ycRegOrg' }, () => true),
})
