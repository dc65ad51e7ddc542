import { caseNumber, filedOn } from '../case-fields'
import { parties } from '../drawn-values'
import type { RecordTables } from './index'

export default {
  row: {
    layout: 'rows',
    lines: [
      caseNumber,
      { label: '限消令对象', value: 'entName' },
      { label: '关联对象', value: 'relatedList', draw: (row, context) => parties(row.relatedList, context) },
      {
        label: '申请人',
        value: 'applicationList',
        draw: (row, context) => parties(row.applicationList, context),
      },
      { label: '执行法院', value: 'court' },
      filedOn,
      { label: '发布日期', value: 'publishDate' },
    ],
  },
} satisfies RecordTables
