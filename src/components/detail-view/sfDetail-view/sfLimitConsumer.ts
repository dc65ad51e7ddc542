import { filedOn, identityNumber } from '../case-fields'
import { defineDimensionList } from '../dimension-list'

export default defineDimensionList({
  title: '限制高消费',
  apiName: 'detail',
  extractType: 'xzgxfxzList',
  card: {
    layout: 'rows',
    lines: [
      { label: '被限制人', value: 'entityName' },
      { label: '案号', value: 'caseCode' },
      { label: '身份证号', value: identityNumber },
      { label: '申请执行人', value: 'applicant' },
      { label: '关联企业', value: 'companyInfo' },
      filedOn,
      { label: '公示日期', value: 'publishDate' },
    ],
  },
})
