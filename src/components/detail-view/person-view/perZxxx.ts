import { defineDimensionList } from '../dimension-list'
import { caseCode, claim, court, filedOn, withMaskedNumber } from './fields/enforcement'

export default defineDimensionList({
  title: '被执行人',
  apiName: 'personInfo',
  extractType: 'PUNISHED',
  prepare: withMaskedNumber('CARDNUMCLEAN'),
  open: 'perZxxxDetail',
  card: {
    layout: 'rows',
    mark: () => ({ text: '被执行人', tone: 'red' }),
    lines: [{ label: '', value: 'INAMECLEAN' }, caseCode, claim, court, filedOn],
  },
})
