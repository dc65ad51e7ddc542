import { caseNumber, claim, court, filedOn, unpaid } from '../case-fields'
import { linkedName } from '../drawn-values'
import type { RecordTables } from './index'

export default {
  opens: 'plain',
  row: {
    layout: 'rows',
    lines: [caseNumber, { label: '主体名称', value: 'entityName' }, unpaid, claim, court, filedOn],
  },
  sections: [
    {
      lines: [
        caseNumber,
        {
          label: '主体名称',
          value: 'entityName',
          draw: (row, context) => linkedName(row.entityName, context),
        },
        { label: '主体代码', value: 'entityId' },
        [unpaid, claim],
        court,
        [filedOn, { label: '终本日期', value: 'publishDate' }],
      ],
    },
  ],
} satisfies RecordTables
