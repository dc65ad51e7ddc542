import { defineDimensionDetail } from '../dimension-detail'
import { period } from '../fields'

/** The record as the registration has it. */
export default defineDimensionDetail({
  title: '简易注销详情',
  sections: [
    {
      lines: [
        { label: '简易注销结果', value: 'cancelResult' },
        { label: '核准日期', value: 'cancelResultDate' },
        { label: '公告时间', value: period('noticeFromDate', 'noticeToDate') },
        { label: '登记机关', value: 'regOrg' },
      ],
    },
    {
      title: '异议信息',
      entries: {
        of: 'jyzxyyList',
        layout: 'cells',
        lines: [
          { label: '异议申请人', value: 'dissentOrg' },
          { label: '异议内容', value: 'dissentDes' },
          { label: '异议时间', value: 'dissentDate' },
        ],
      },
    },
  ],
})
