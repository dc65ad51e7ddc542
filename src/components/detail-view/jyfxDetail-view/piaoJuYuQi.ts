import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '票据逾期',
  apiName: 'basicInfo',
  extractType: 'pjyqInfo',
  card: {
    layout: 'rows',
    lines: [
      { label: '企业名称', value: 'entName' },
      { label: '统一社会信用代码', value: 'uniscid' },
      { label: '名单类型', value: 'listType' },
      { label: '延迟披露开始时间', value: 'startDate' },
    ],
  },
})
