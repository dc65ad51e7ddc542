import { linkedName } from '../drawn-values'
import { saysNothing } from '../fields'
import { debtor, executedCard, executedSections } from '../sfDetail-view/cases/executed'
import type { RecordTables } from './index'

export default {
  opens: 'plain',
  row: executedCard,
  sections: executedSections({
    name: {
      ...debtor,
      draw: ({ entityName, entid }, context) => (entid ? linkedName(entityName, context) : entityName),
    },
    isFinal: ({ publishDate, unexecMoney }) => !saysNothing(publishDate) || !saysNothing(unexecMoney),
  }),
} satisfies RecordTables
