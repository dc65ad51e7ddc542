import { linkedName } from '../drawn-values'
import { judicialCase } from '../fields'
import type { RecordTables } from './index'

const caseNumber = { label: '案号', value: 'caseCode', link: judicialCase }
const money = { label: '执行标的', value: 'execMoney', isAmount: true, suffix: '元' } as const

export default {
  opens: 'plain',
  row: {
    layout: 'rows',
    lines: [
      caseNumber,
      { label: '被执行人', value: 'entityName' },
      money,
      { label: '执行法院', value: 'courtName' },
      { label: '立案日期', value: 'regDate' },
    ],
  },
  sections: [
    {
      lines: [
        {
          label: '主体名称',
          value: 'entityName',
          draw: (row, context) => (row.entid ? linkedName(row.entityName, context) : (row.entityName ?? '')),
        },
        [{ label: '主体代码', value: 'entityId' }, money],
        { label: '执行法院', value: 'courtName' },
        [{ label: '立案日期', value: 'regDate' }, caseNumber],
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
