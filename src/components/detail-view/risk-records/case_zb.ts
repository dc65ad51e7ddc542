import { caseNumber, claim, unpaid } from '../case-fields'
import { finalCaseCard, finalCaseSections } from '../sfDetail-view/cases/executed'
import type { RecordTables } from './index'

const amounts = [unpaid, claim]

export default {
  opens: 'plain',
  row: finalCaseCard({ amounts }),
  sections: finalCaseSections(caseNumber, amounts),
} satisfies RecordTables
