import { caseNumber } from '../case-fields'
import { defineDimensionList } from '../dimension-list'
import { taggedText } from '../drawn-values'
import { sides } from './cases/sides'

export default defineDimensionList({
  title: '开庭公告',
  apiName: 'courtNotice',
  hasAdvert: true,
  open: ({ contentList }) => ({
    to: 'record',
    dataType: 'judicialRisK-ktggDetail',
    itemData: { contentList },
  }),
  card: {
    layout: 'rows',
    lines: [
      caseNumber,
      { label: '开庭时间', value: 'openTime' },
      { label: '当事人', draw: sides('roleGroupList'), showAll: true },
      { label: '案由', value: 'caseCause' },
      { label: '审理法院', value: 'court' },
      { label: '地区名称', value: 'areaName' },
      { label: '公告内容', draw: taggedText('contentList') },
    ],
  },
})
