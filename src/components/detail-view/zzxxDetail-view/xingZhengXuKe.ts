import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '行政许可',
  apiName: null,
  extractType: 'companyCertificate',
  hasAdvert: true,
  open: 'xingZhengXuKe-Detail',
  card: {
    layout: 'cells',
    lines: [
      { label: '行政许可决定文书号', value: 'liccode' },
      { label: '行政许可决定文书名称', value: 'licname' },
      { label: '许可内容', value: 'liccontent' },
      { label: '许可机关', value: 'licanth' },
      { label: '有效期自', value: 'valform' },
      { label: '有效期至', value: 'valto' },
    ],
  },
})
