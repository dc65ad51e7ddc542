import { caseNumber } from '../case-fields'
import { defineDimensionDetail } from '../dimension-detail'
import { day } from '../fields'
import { sides } from './cases/sides'

export default defineDimensionDetail({
  title: '立案信息详情',
  sections: [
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
        { label: '当事人', draw: sides('parties') },
        { label: '法院名称', value: 'courtname' },
        { label: '承办部门', value: 'department' },
        [
          { label: '承办法官', value: 'judge' },
          { label: '法院助理', value: 'judgeAssistant' },
        ],
      ],
    },
  ],
})
