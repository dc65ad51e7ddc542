import { h } from 'vue'
import ComTag from '../../com-tag/com-tag.vue'
import { defineDimensionList } from '../dimension-list'
import { saysNothing, type Row } from '../fields'

const isReleased = ({ thawDocNo, thawDate, thawComment, thawAuth }: Row) =>
  ![thawDocNo, thawDate, thawComment, thawAuth].every(saysNothing)

export default defineDimensionList({
  title: '股权冻结',
  apiName: 'caseSfxz',
  card: {
    layout: 'rows',
    lines: [
      {
        label: '冻结文号',
        draw: (row) => [
          isReleased(row)
            ? h(ComTag, { type: 'blue' }, () => '解冻')
            : h(ComTag, { type: 'danger' }, () => '冻结'),
          ` ${row.frostNo ?? ''}`,
        ],
      },
      { label: '冻结金额', value: 'moneyNum', isAmount: true },
      { label: '冻结机关', value: 'courtName' },
      { label: '冻结起止日期', value: 'forFromTo' },
      // Older records name the day of release in the field of the period.
      {
        label: '解冻日期',
        value: ({ thawDate, frost }) => (saysNothing(thawDate) ? frost : thawDate),
        when: isReleased,
      },
      { label: '解冻说明', value: 'thawComment', when: isReleased },
    ],
  },
})
