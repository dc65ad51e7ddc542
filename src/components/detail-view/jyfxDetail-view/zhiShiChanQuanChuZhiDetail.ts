import { defineDimensionDetail } from '../dimension-detail'
import { recordsIn, saysNothing } from '../fields'

export default defineDimensionDetail({
  title: '知识产权出质详情',
  sections: [
    {
      title: '基本信息',
      lines: [
        { label: '知识产权登记证号', value: 'iprCertificateNum' },
        { label: '知识产权名称', value: 'iprName' },
        { label: '出质人', value: 'pledgorName' },
        { label: '质权人', value: 'pledgeeName' },
        { label: '登记日期', value: 'pledgeRegPeriod' },
        { label: '公示日期', value: 'publicityDate' },
        { label: '种类', value: 'iprType' },
        { label: '状态', value: 'state' },
      ],
    },
    {
      title: '变更信息',
      when: ({ bgxxList }) => recordsIn(bgxxList).length,
      entries: {
        of: 'bgxxList',
        layout: 'cells',
        lines: [
          { label: '变更事项', value: 'changeItem' },
          { label: '变更前内容', value: 'contentBefore' },
          { label: '变更后内容', value: 'contentAfter' },
          { label: '变更日期', value: 'changeTime' },
        ],
      },
    },
    {
      title: '注销信息',
      when: ({ cancelDate, cancelReason }) => !saysNothing(cancelDate) || !saysNothing(cancelReason),
      lines: [
        { label: '注销日期', value: 'cancelDate' },
        { label: '注销原因', value: 'cancelReason' },
      ],
    },
  ],
})
