import { split } from '@/common/util'
import { defineDimensionDetail } from '../dimension-detail'
import { period } from '../fields'

export default defineDimensionDetail({
  title: '简易注销详情',
  sections: [
    {
      title: '公告信息',
      lines: [
        { label: '企业名称', value: 'entname' },
        { label: '登记机关', value: 'regorg' },
        { label: '公告期', value: period('dateFrom', 'dateTo') },
      ],
    },
    {
      title: (_, index) => `异议信息${index + 1}`,
      each: 'easyCancelObjectionsList',
      lines: [
        { label: '异议申请人', value: 'objOrg' },
        { label: '异议日期', value: 'objDateStr' },
        { label: '异议内容', value: 'objContent' },
      ],
    },
    {
      title: '注销结果',
      lines: [
        { label: '简易注销结果', value: 'result' },
        { label: '核准日期', value: ({ approvalDate }) => split(approvalDate, 0) },
      ],
    },
  ],
})
