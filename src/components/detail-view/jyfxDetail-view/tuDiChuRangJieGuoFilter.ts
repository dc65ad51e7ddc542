import { defineAssetList } from './assets/asset-list'

export default defineAssetList({
  title: '土地出让（结果公示）',
  extractType: 'tdcrjggsList',
  open: 'tuDiChuRangJieGuo-Detail',
  name: 'projectLocation',
  amounts: { transffePrice: '出让价格' },
  date: ['contractSignDate', '签订日期'],
  facts: [
    { label: '土地用途', value: 'landUse' },
    { label: '土地面积（公顷）', value: 'supplyAreaSize' },
  ],
})
