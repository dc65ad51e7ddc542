import { listing } from '../listing'
import type { RecordTables } from './index'

export default { row: listing('经营异常名录') } satisfies RecordTables
