import { defineDimensionDetail } from '../dimension-detail'
import { hearingSections } from './cases/hearing'

export default defineDimensionDetail({
  title: '开庭公告详情',
  sections: hearingSections({ label: '案号', value: 'caseNo' }),
})
