import { caseNumber } from '../../case-fields'
import { day, type Field, type Section } from '../../fields'

/** A case as a court filed it. */
export const filingSections = (parties: Field['draw']): Section[] => [
  {
    lines: [
      caseNumber,
      { label: '案由', value: 'caseReason' },
      { label: '案件状态', value: 'caseStatus' },
      [
        { label: '立案日期', value: day('regDate') },
        { label: '开庭日期', value: day('openDate') },
      ],
      [
        { label: '结束日期', value: day('endDate') },
        { label: '案件类型', value: 'caseType' },
      ],
      { label: '当事人', draw: parties },
      { label: '法院名称', value: 'courtname' },
      { label: '承办部门', value: 'department' },
      [
        { label: '承办法官', value: 'judge' },
        { label: '法院助理', value: 'judgeAssistant' },
      ],
    ],
  },
]
