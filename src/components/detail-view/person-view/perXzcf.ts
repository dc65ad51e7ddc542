import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '行政处罚',
  apiName: 'personInfo',
  extractType: 'ENTCASEINFO',
  card: {
    layout: 'rows',
    lines: [
      { label: '决定文书号', value: 'PENDECNO' },
      { label: '决定机关名称', value: 'PENAUTH_CN' },
      { label: '处罚当事人', value: 'UNITNAME' },
      { label: '处罚内容', value: 'PENCONTENT', showAll: true },
      { label: '违法行为', value: 'ILLEGACTTYPE', showAll: true },
      { label: '处罚决定时间', value: 'PENDECISSDATE' },
      { label: '公示时间', value: 'PUBLICDATE' },
    ],
  },
})
