import { defineDimensionList } from '../dimension-list'
import { finalCaseCard } from './cases/executed'

export default defineDimensionList({
  title: '终本案件',
  apiName: 'detail',
  extractType: 'zbList',
  card: finalCaseCard(),
  open: 'judicialRisK-executedXXDetail-zhongben',
})
