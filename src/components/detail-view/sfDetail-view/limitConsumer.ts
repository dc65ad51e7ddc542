import { caseNumber, court, filedOn } from '../case-fields'
import { defineDimensionList } from '../dimension-list'
import { hasPage } from '@/hooks/util'

export default defineDimensionList({
  title: '限制高消费',
  apiName: 'detail',
  extractType: 'xzgxfxzList',
  card: {
    layout: 'rows',
    lines: [
      caseNumber,
      {
        label: '限消令对象',
        value: 'entityName',
        link: ({ personid, entityName }) =>
          hasPage(personid) ? { to: 'person', id: personid, name: entityName } : undefined,
      },
      { label: '关联对象', value: ({ companyInfo, company }) => companyInfo || company },
      { label: '申请人', value: 'applicant' },
      court,
      filedOn,
      { label: '发布日期', value: 'publishDate' },
    ],
  },
})
