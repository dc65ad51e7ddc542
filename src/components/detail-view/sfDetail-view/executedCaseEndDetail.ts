import { defineDimensionDetail } from '../dimension-detail'
import { finalCaseSections } from './cases/executed'

export default defineDimensionDetail({
  title: '终本案件详情',
  sections: finalCaseSections({ label: '案号', value: 'caseCode' }),
})
