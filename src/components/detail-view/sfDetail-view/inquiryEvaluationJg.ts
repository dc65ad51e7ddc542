import { defineDimensionList } from '../dimension-list'
import { company } from '../fields'

export default defineDimensionList({
  title: '选定评估机构',
  apiName: 'detail',
  extractType: 'appointedInquiryEvaluation',
  hasAdvert: true,
  card: {
    layout: 'rows',
    lines: [
      { label: '标的物', value: 'corporeName' },
      { label: '案号', value: 'caseCodeWash' },
      { label: '当事人', value: 'litigant', link: company('litigant') },
      { label: '财产类型', value: 'propertyType' },
      { label: '法院名称', value: 'court' },
      { label: '评估机构', value: 'evaluateInstitution', link: company('evaluateInstitution') },
      { label: '摇号日期', value: 'lotteryDate' },
    ],
  },
})
