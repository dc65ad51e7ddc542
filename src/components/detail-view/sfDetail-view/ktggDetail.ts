import { defineDimensionDetail } from '../dimension-detail'
import { announcement } from './cases/announcement'

export default defineDimensionDetail({ title: '开庭公告详情', sections: announcement })
