import freezes from './case_sfxz'
import type { RecordTables } from './index'

/** No dimension has these records yet. */
export default {
  opens: freezes.opens,
  row: freezes.row,
  sections: [
    {
      lines: [
        [
          { label: '执行通知书文号', value: 'frostNo' },
          { label: '执行裁定文书号', value: 'exeNo' },
        ],
        { label: '被执行人', value: 'exeName' },
        { label: '类型丨状态', value: 'status' },
        [
          { label: '冻结期限自', value: 'frostFrom' },
          { label: '冻结期限至', value: 'frostTo' },
        ],
        { label: '公示日期', value: 'pubdate' },
        { label: '执行法院', value: 'court' },
        { label: '执行事项', value: 'exeMatter' },
        { label: '被执行人持有股权、其他投资权益的数额', value: 'exeConam' },
      ],
    },
  ],
} satisfies RecordTables
