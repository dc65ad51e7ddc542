import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '软件著作权',
  apiName: 'propertyCopyrightSoftware',
  hasAdvert: true,
  card: {
    layout: 'cells',
    lines: [
      { label: '软件全称', value: 'sname' },
      [
        { label: '软件简称', value: 'shortname' },
        { label: '版本号', value: 'vnum' },
      ],
      [
        { label: '登记号', value: 'snum' },
        { label: '登记批准日期', value: 'rdate' },
      ],
      [
        { label: '开发完成日期', value: 'cdate' },
        { label: '首次发布日期', value: 'pdate' },
      ],
    ],
  },
})
