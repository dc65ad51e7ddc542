import { defineDimensionList } from '../dimension-list'
import { labelByType } from '../fields'
import { partyHead } from '../party-heads'

export default defineDimensionList({
  title: '股东',
  apiName: 'shareHolderHistory',
  hasAdvert: true,
  card: {
    layout: 'cells',
    head: partyHead('sha', (row) => row.shaType === '1'),
    lines: [
      [
        { label: labelByType('股东类型'), value: 'invType' },
        { label: '认缴出资额', value: 'subConAm' },
      ],
      [
        { label: '参股日期', value: 'buyInDate' },
        { label: '认缴出资方式', value: 'conForm' },
      ],
      { label: '退股日期', value: 'widthDrawlDate' },
    ],
  },
})
