import { linkedName } from '../drawn-values'
import { judicialCase } from '../fields'
import type { RecordTables } from './index'

const caseNumber = { label: '案号', value: 'caseCode', link: judicialCase }
const unpaid = { label: '未履行金额', value: 'unexecMoney', isAmount: true, suffix: '元' } as const
const money = { label: '执行标的', value: 'execMoney', isAmount: true, suffix: '元' } as const

export default {
  opens: 'plain',
  row: {
    layout: 'rows',
    lines: [
      caseNumber,
      { label: '主体名称', value: 'entityName' },
      unpaid,
      money,
      { label: '执行法院', value: 'courtName' },
      { label: '立案日期', value: 'regDate' },
    ],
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
        [unpaid, money],
        { label: '执行法院', value: 'courtName' },
        [
          { label: '立案日期', value: 'regDate' },
          { label: '终本日期', value: 'publishDate' },
        ],
      ],
    },
  ],
} satisfies RecordTables
