import { listing } from '../listing'
import type { RecordTables } from './index'

export default { row: listing('严重违法失信企业名单') } satisfies RecordTables
