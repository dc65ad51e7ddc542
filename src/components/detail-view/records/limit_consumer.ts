import { parties } from '../drawn-values'
import { judicialCase } from '../fields'
import type { RecordTables } from './index'

export default {
  row: {
    layout: 'rows',
    lines: [
      { label: '案号', value: 'caseCode', link: judicialCase },
      { label: '限消令对象', value: 'entName' },
      { label: '关联对象', value: 'relatedList', draw: (row, context) => parties(row.relatedList, context) },
      {
        label: '申请人',
        value: 'applicationList',
        draw: (row, context) => parties(row.applicationList, context),
      },
      { label: '执行法院', value: 'court' },
      { label: '立案日期', value: 'regDate' },
      { label: '发布日期', value: 'publishDate' },
    ],
  },
} satisfies RecordTables
