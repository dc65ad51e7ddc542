import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '抽查检查',
  apiName: 'managementCheck',
  hasAdvert: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '检查实施机关', value: 'org' },
      { label: '抽查类型', value: 'checkType' },
      { label: '抽查日期', value: 'checkDate' },
      { label: '抽查结果', value: 'checkResult' },
    ],
  },
})
