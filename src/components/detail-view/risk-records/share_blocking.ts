import type { Row } from '../fields'
import type { RecordTables } from './index'

const isReleased = ({ djState }: Row) => Number(djState) === 1

/** No dimension has these records yet. */
export default {
  row: {
    layout: 'rows',
    mark: (row) => (isReleased(row) ? { text: '解冻', tone: 'green' } : { text: '冻结', tone: 'red' }),
    lines: [
      { label: '冻结文号', value: 'froDocNo' },
      { label: '冻结金额', value: 'froAm' },
      { label: '冻结机关', value: 'froAuth' },
      { label: '冻结起止日期', draw: ({ forFromTo }) => forFromTo, defaultText: '' },
      { label: '解冻日期', value: 'thawDate', when: isReleased },
      { label: '解冻说明', value: 'thawComment', when: isReleased },
    ],
  },
} satisfies RecordTables
