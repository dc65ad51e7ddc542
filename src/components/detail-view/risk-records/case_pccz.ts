import { caseNumber, relatedDocuments } from '../case-fields'
import { partyNames } from '../drawn-values'
import type { RecordTables } from './index'

export default {
  sections: [
    {
      lines: [
        caseNumber,
        { label: '申请人', value: 'applicant', draw: (row, context) => partyNames(row.applicant, context) },
        {
          label: '被申请人',
          value: 'respondent',
          draw: (row, context) => partyNames(row.respondent, context),
        },
        { label: '经办法院', value: 'court' },
        { label: '公示日期', value: 'publicationDate' },
        { label: '管理人机构', value: 'managerOrg' },
        { label: '管理人主要负责人', value: 'managerInCharge' },
        { label: '破产类型', value: 'caseType' },
        relatedDocuments,
      ],
    },
  ],
} satisfies RecordTables
