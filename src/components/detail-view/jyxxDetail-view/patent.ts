import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '专利信息',
  apiName: 'patent',
  extractType: 'propertyPatent',
  hasAdvert: true,
  open: 'patentDetail',
  card: {
    layout: 'cells',
    lines: [
      { label: '发明名称', value: 'patname' },
      [
        { label: '专利类型', value: 'ptype' },
        { label: '法律状态类型', value: 'flzt' },
      ],
      [
        { label: '申请号', value: 'sqh' },
        { label: '申请日期', value: 'sqrq' },
      ],
      [
        { label: '公开(公告)号', value: 'gkggh' },
        { label: '公开(公告)日期', value: 'gkggr' },
      ],
      { label: '发明/设计人', value: 'fmr' },
    ],
  },
})
