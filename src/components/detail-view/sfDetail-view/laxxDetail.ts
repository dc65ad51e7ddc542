import { defineDimensionDetail } from '../dimension-detail'
import { filingSections } from './cases/filing'
import { sides } from './cases/sides'

export default defineDimensionDetail({ title: '立案信息详情', sections: filingSections(sides('parties')) })
