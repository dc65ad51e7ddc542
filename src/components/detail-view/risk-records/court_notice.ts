import { caseNumber } from '../case-fields'
import { hearingSections } from '../sfDetail-view/cases/hearing'
import type { RecordTables } from './index'

export default { sections: hearingSections(caseNumber) } satisfies RecordTables
