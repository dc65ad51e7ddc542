import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '土地出让（成交公示）',
  apiName: 'detail',
  extractType: 'landTransferPublicity',
  hasAdvert: true,
  open: 'tuDiChuRangChengJiao-Detail',
  card: {
    layout: 'rows',
    lines: [
      { label: '受让单位', value: 'transfereeUnit' },
      { label: '出让主体', value: 'transferSubject' },
      { label: '土地面积', value: 'landAreaSize', suffix: '公顷' },
      { label: '土地用途', value: 'landUse' },
      { label: '成交价格', value: 'transfferPrice', suffix: '万元' },
      { label: '出让年限', value: 'transferPeriod' },
      { label: '发布日期', value: 'publishDate' },
    ],
  },
})
