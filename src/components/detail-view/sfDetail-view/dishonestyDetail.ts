import { defineDimensionDetail } from '../dimension-detail'
import { boundCase, dishonestySections } from './cases/dishonesty'

export default defineDimensionDetail({
  title: '失信被执行人详情',
  sections: dishonestySections(boundCase),
})
