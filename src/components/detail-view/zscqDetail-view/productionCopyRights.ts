import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '作品著作权',
  apiName: 'propertyCopyright',
  hasAdvert: true,
  card: {
    layout: 'cells',
    lines: [
      { label: '作品名称', value: 'wname' },
      [
        { label: '作品类别', value: 'wtype' },
        { label: '登记号', value: 'wnum', defaultText: '' },
      ],
      [
        { label: '首次发表日期', value: 'fdate' },
        { label: '创作完成日期', value: 'cdate' },
      ],
      { label: '登记日期', value: 'rdate' },
    ],
  },
})
