import { defineDimensionList } from '../dimension-list'
import { day } from '../fields'

export default defineDimensionList({
  title: '行政处罚',
  apiName: 'detail',
  extractType: 'punishmentXzcf',
  hasAdvert: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '决定文书号', value: 'docNo' },
      { label: '违法事实', value: 'illegalFact' },
      { label: '处罚结果', value: 'penaltyResult' },
      { label: '处罚单位', value: 'penaltyOrg' },
      { label: '处罚日期', value: day('penaltyDate') },
    ],
  },
})
