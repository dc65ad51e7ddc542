import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '税务信用评级',
  apiName: 'detail',
  extractType: 'taxCreditLevel',
  hasAdvert: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '纳税人识别号', value: 'taxNo' },
      { label: '纳税人名称', value: (_, { entName }) => entName },
      { label: '评价单位', value: 'taxOrg' },
      { label: '评价年度', value: 'evalYear' },
      { label: '纳税信用级别', value: 'creditRating', suffix: '级' },
    ],
  },
})
