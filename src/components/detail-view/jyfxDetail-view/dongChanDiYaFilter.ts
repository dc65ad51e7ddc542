import { defineAssetList } from './assets/asset-list'

export default defineAssetList({
  title: '动产抵押',
  extractType: 'dcdyList',
  name: 'mabPawnName',
  amounts: { mabGuarAmt: '被担保债权数额' },
  date: ['mabRegDate', '登记日期'],
  facts: [{ label: '状态', value: 'mabStatus' }],
})
