import { defineDimensionList } from '../dimension-list'
import { listingFirst } from '../listing'

export default defineDimensionList({
  title: '经营异常',
  apiName: 'basicInfo',
  extractType: 'jyyclrList',
  card: listingFirst({ in: 'yrRegOrg', out: 'ycRegOrg' }, () => false),
})
