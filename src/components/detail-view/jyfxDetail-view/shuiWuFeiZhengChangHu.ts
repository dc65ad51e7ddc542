import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '非正常户',
  apiName: 'detail',
  extractType: 'taxAbnormal',
  hasAdvert: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '认定日期', value: 'evalDate' },
      { label: '事件名称', value: () => '非正常户' },
      { label: '税务局', value: 'taxOrg' },
      { label: '经营地点', value: 'address' },
    ],
  },
})
