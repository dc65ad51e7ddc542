import { boundCase, dishonestyCard, dishonestySections } from '../sfDetail-view/cases/dishonesty'
import type { RecordTables } from './index'

export default {
  opens: 'plain',
  row: dishonestyCard,
  sections: dishonestySections(boundCase, 'disruptTypeName'),
} satisfies RecordTables
