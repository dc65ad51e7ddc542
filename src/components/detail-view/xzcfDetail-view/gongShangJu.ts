import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '工商处罚',
  apiName: 'basicInfo',
  extractType: 'gsxzcfList',
  countKey: 'xzcfCount',
  hasTotal: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '决定文书号', value: 'penDecNo' },
      { label: '决定机关名称', value: 'penAuthCn' },
      { label: '处罚当事人', value: (_, { entName }) => entName },
      { label: '处罚内容', value: 'penContent' },
      { label: '违法行为', value: 'illegActType' },
      { label: '处罚决定时间', value: 'penDecissDate' },
      { label: '公示时间', value: 'publicDate' },
    ],
  },
})
