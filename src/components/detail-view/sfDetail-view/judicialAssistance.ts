import { defineDimensionList } from '../dimension-list'
import { assistance } from './cases/assistance'

export default defineDimensionList({ title: '司法协助', extractType: 'sfxzlrList', ...assistance })
