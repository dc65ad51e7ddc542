import { filedOn, identityNumber } from '../case-fields'
import { defineDimensionDetail } from '../dimension-detail'
import { parties } from '../drawn-values'

export default defineDimensionDetail({
  title: '限制高消费详情',
  sections: [
    {
      lines: [
        { label: '限消令对象', value: 'headerName' },
        { label: '案号', value: 'caseCode' },
        { label: '证件号码', value: identityNumber },
        { label: '申请人', draw: ({ applicationList }, context) => parties(applicationList, context) },
        { label: '关联对象', draw: ({ relateList }, context) => parties(relateList, context) },
        [filedOn, { label: '发布日期', value: 'publishDate' }],
      ],
    },
  ],
})
