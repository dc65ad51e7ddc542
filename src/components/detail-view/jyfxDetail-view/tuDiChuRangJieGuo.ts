import { sBlank, split } from '@/common/util'
import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '土地出让（结果公示）',
  apiName: 'detail',
  extractType: 'landTransferResultPublicity',
  hasAdvert: true,
  open: 'tuDiChuRangJieGuo-Detail',
  prepare: (row) => ({ ...row, publishDate: split(sBlank(row.publishDate), 0) }),
  card: {
    layout: 'rows',
    lines: [
      { label: '项目名称', value: 'projectName' },
      { label: '土地使用权人', value: 'landUsePerson' },
      { label: '供应面积', value: 'supplyAreaSize', suffix: '公顷' },
      { label: '土地用途', value: 'landUse' },
      { label: '成交价格', value: 'transffePrice', suffix: '万元' },
      { label: '合同签订日期', value: 'contractSignDate' },
      { label: '发布日期', value: 'publishDate' },
    ],
  },
})
