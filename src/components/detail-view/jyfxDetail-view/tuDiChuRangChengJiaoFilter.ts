import { defineAssetList } from './assets/asset-list'

export default defineAssetList({
  title: '土地出让（成交公示）',
  extractType: 'tdcrcjgsList',
  open: 'tuDiChuRangChengJiao-Detail',
  name: 'parcelLocation',
  amounts: { transfferPrice: '出让价格' },
  date: ['publishDate', '发布日期'],
  facts: [
    { label: '土地用途', value: 'landUse' },
    { label: '土地面积（公顷）', value: 'landAreaSize' },
  ],
})
