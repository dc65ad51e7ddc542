import { defineDimensionList } from '../dimension-list'
import { labelByType, type Row } from '../fields'
import { partyHead } from '../party-heads'

const isPerson = ({ shaType }: Row) => shaType === '1'

export default defineDimensionList({
  title: '股东',
  apiName: 'shareHolder',
  hasAdvert: true,
  card: {
    layout: 'cells',
    head: {
      ...partyHead('sha', isPerson),
      companies: (row) => (isPerson(row) ? row.entCount : undefined),
    },
    lines: [
      [
        { label: labelByType('股东类型'), value: 'invType' },
        { label: '出资方式', value: 'conForm' },
      ],
      [
        { label: '持股比例', value: 'fundedRatio' },
        { label: '认缴出资额', value: 'subConAm' },
      ],
      { label: '认缴出资日期', value: 'conDate' },
    ],
  },
})
