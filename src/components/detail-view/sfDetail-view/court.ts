import { defineDimensionList } from '../dimension-list'
import { sides } from './cases/sides'

export default defineDimensionList({
  title: '法院公告',
  apiName: 'court',
  hasAdvert: true,
  open: 'judicialRisK-courtDetail',
  card: {
    layout: 'rows',
    lines: [
      { label: '公告类型', value: 'type' },
      { label: '当事人', draw: sides('roleGroupList'), showAll: true },
      { label: '发布日期', value: 'publishDate' },
      { label: '法院名称', value: 'court' },
    ],
  },
})
