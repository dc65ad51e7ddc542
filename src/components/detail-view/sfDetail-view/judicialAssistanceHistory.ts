import { defineDimensionList } from '../dimension-list'
import { assistance } from './cases/assistance'

export default defineDimensionList({ title: '历史司法协助', extractType: 'sfxzlsList', ...assistance })
