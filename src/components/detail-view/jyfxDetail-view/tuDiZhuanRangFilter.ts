import { ownPage } from '../own-page'
import { defineAssetList } from './assets/asset-list'

const title = '土地转让'

export default defineAssetList({
  title,
  extractType: 'tdzrList',
  open: ownPage('/pages/query/company/jyfxDetail/jyfxDetailTuDiZhuanRangInfo', title),
  name: 'landAddress',
  amounts: { transferAmt: '转让价格' },
  date: ['submissionDate', '成交日期'],
  facts: [
    { label: '土地用途', value: 'landUse' },
    { label: '土地面积（公顷）', value: 'landArea' },
  ],
})
