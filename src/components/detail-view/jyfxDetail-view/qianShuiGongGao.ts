import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '欠税公告',
  apiName: 'detail',
  extractType: 'taxOwn',
  hasAdvert: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '欠税日期', value: 'evalDate' },
      { label: '税务局', value: 'taxOrg' },
      { label: '欠税税种', value: 'taxType' },
      { label: '欠税余额', value: 'taxSum', suffix: '元' },
      { label: '新增欠税余额', value: 'taxSumNew', suffix: '元' },
    ],
  },
})
