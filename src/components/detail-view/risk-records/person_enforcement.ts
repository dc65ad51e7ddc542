import { caseNumber, claim, court, filedOn } from '../case-fields'
import { linkedName } from '../drawn-values'
import type { RecordTables } from './index'

export default {
  opens: 'plain',
  row: {
    layout: 'rows',
    lines: [caseNumber, { label: '被执行人', value: 'entityName' }, claim, court, filedOn],
  },
  sections: [
    {
      lines: [
        {
          label: '主体名称',
          value: 'entityName',
          draw: (row, context) => (row.entid ? linkedName(row.entityName, context) : (row.entityName ?? '')),
        },
        [{ label: '主体代码', value: 'entityId' }, claim],
        court,
        [filedOn, caseNumber],
        { label: '案件状态', value: 'caseState' },
        [
          { label: '终本时间', value: 'publishDate', when: (row) => row.publishDate || row.unexecMoney },
          {
            label: '未履行金额（元）',
            value: 'unexecMoney',
            isAmount: true,
            when: (row) => row.publishDate || row.unexecMoney,
          },
        ],
      ],
    },
  ],
} satisfies RecordTables
