import { defineDimensionDetail } from '../dimension-detail'
import { dishonestySections } from './cases/dishonesty'

export default defineDimensionDetail({ title: '历史失信被执行人详情', sections: dishonestySections() })
