import { defineDimensionDetail } from '../dimension-detail'
import { claimInYuan, executedSections } from './cases/executed'

export default defineDimensionDetail({
  title: '被执行人详情',
  sections: executedSections({ amount: claimInYuan }),
})
