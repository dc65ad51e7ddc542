import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '土地转让',
  apiName: 'detail',
  extractType: 'landTransfer',
  hasAdvert: true,
  open: 'tuDiZhuanRang-Detail',
  card: {
    layout: 'rows',
    lines: [
      { label: '现土地\n使用权人', value: 'landNewUseUser' },
      { label: '原土地\n使用权人', value: 'landOldUseUser' },
      { label: '土地面积', value: 'landArea', suffix: '公顷' },
      { label: '土地用途', value: 'landUse' },
      { label: '转让价格', value: 'transferAmt', suffix: '万元' },
      { label: '成交时间', value: 'submissionDate' },
    ],
  },
})
