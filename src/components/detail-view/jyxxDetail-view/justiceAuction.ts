import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '司法拍卖',
  apiName: 'justiceAuction',
  hasAdvert: true,
  open: 'justiceAuction-detail',
  card: {
    layout: 'cells',
    lines: [
      { label: '', value: 'title', defaultText: '' },
      { label: '起拍价(元)', value: 'startPrice', isAmount: true },
      { label: '评估价(元)', value: 'estPrice', isAmount: true },
      { label: '拍卖起止时间', value: 'aucdate' },
      { label: '处置单位', value: 'courtname' },
    ],
  },
})
