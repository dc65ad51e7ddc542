import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '海关处罚',
  apiName: 'detail',
  extractType: 'hgcfList',
  countKey: 'hgcfCount',
  hasTotal: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '决定文书号', value: 'decideNo' },
      { label: '案件性质', value: 'criminalType' },
      { label: '处罚当事人', value: 'partiesName' },
      { label: '处罚当事人所在企业', value: (_, { entName }) => entName },
      { label: '处罚决定日期', value: 'decideDate' },
    ],
  },
})
