import type { Card, Section } from '../fields'

/** How a risk's records look: one of them in a list, and in full. */
export interface RecordTables {
  /** Left out where the plain list shows them. */
  row?: Card
  /** What a tap on a row takes along: the row, the row with its `detail` laid over it, or the record asked for anew. */
  opens?: 'plain' | 'merged' | 'fetched'
  sections?: Section[]
}

const files = import.meta.glob<{ default: RecordTables }>(['./*.ts', '!./index.ts', '!./*.test.ts'])

/** The tables of a module of the risk pages; nothing for a module of another kind. */
export const loadRecordTables = async (component: string) => (await files[`./${component}.ts`]?.())?.default
