import { defineDimensionDetail } from '../dimension-detail'
import { judicialCase } from '../fields'
import { dishonestySections } from './cases/dishonesty'

export default defineDimensionDetail({
  title: '失信被执行人详情',
  sections: dishonestySections((row) => (row.notBindCase ? undefined : judicialCase(row))),
})
