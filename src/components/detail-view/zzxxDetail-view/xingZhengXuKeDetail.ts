import { defineDimensionDetail } from '../dimension-detail'

export default defineDimensionDetail({
  title: '行政许可详情',
  sections: [
    {
      lines: [
        { label: '行政许可决定文书号', value: 'liccode' },
        { label: '行政许可决定文书名称', value: 'licname' },
        { label: '许可编号', value: 'wno' },
        { label: '许可证书名称', value: 'wname' },
        [
          { label: '有效期自', value: 'valform' },
          { label: '有效期至', value: 'valto' },
        ],
        [
          { label: '许可决定日期', value: 'decdate' },
          { label: '许可类别', value: 'lictype' },
        ],
        { label: '许可机关', value: 'licanth' },
        { label: '许可内容', value: 'liccontent' },
      ],
    },
  ],
})
