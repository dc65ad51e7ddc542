import { defineDimensionDetail } from '../dimension-detail'
import { taggedText } from '../drawn-values'

export default defineDimensionDetail({
  title: '开庭公告详情',
  sections: [
    {
      lines: [
        { label: '案号', value: 'caseNo' },
        { label: '开庭时间', value: 'openTime' },
        { label: '当事人', draw: taggedText('litigantList') },
        { label: '案由', value: 'caseCause' },
        { label: '审理法院', value: 'court' },
        { label: '地区名称', value: 'areaName' },
        { label: '公告内容', draw: taggedText('contentList') },
      ],
    },
  ],
})
