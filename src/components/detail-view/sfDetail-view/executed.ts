import { defineDimensionList } from '../dimension-list'
import { debtCard } from './cases/debts'

export default defineDimensionList({
  title: '执行详情',
  apiName: 'detail',
  extractType: 'bzxrList',
  countKey: 'bzxrCount',
  card: debtCard,
})
