import { ownPage } from '../own-page'
import { defineAssetList } from './assets/asset-list'

const title = '土地抵押'

export default defineAssetList({
  title,
  extractType: 'tddyList',
  open: ownPage('/pages/query/company/jyfxDetail/jyfxDetailTuDiDiYaInfo', title),
  name: 'landAddress',
  amounts: { mortgageAmt: '抵押金额', assessAmt: '评估金额' },
  date: ['regStartDate', '抵押日期'],
  facts: [{ label: '土地用途', value: 'mortgageLandUse' }],
})
