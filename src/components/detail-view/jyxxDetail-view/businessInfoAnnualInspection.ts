import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '企业年检',
  apiName: 'basicInfo',
  extractType: 'qynjList',
  open: 'businessInfo-annualInspectionDetail',
  card: {
    layout: 'rows',
    lines: [
      { label: '年检年度：', value: 'ancheYear' },
      { label: '运营状况：', value: 'busst' },
    ],
  },
})
