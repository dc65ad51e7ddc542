import { h } from 'vue'
import { read, recordsIn, type Context, type Entries, type Row, type Target } from './fields'
import RecordCard from './record-card.vue'

/** The records inside one. Each looks and opens like a card of a list. */
export const drawEntries = (
  { of, layout = 'rows', lines, open }: Entries,
  row: Row,
  context: Context,
  follow: (target: Target) => void,
) =>
  recordsIn(read(row, of, context)).map((entry) => {
    const target = open?.(entry, context)
    return h(RecordCard, {
      card: { layout, lines },
      row: entry,
      context,
      opens: Boolean(target),
      onOpen: () => target && follow(target),
      onLink: follow,
    })
  })
