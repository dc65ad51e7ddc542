import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '清算信息',
  apiName: 'dsRiskLiquidation',
  hasAdvert: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '清算负责人', value: 'head' },
      { label: '清算组成员', value: 'teamMember' },
      { label: '清算完结日期', value: 'completionDate' },
    ],
  },
})
