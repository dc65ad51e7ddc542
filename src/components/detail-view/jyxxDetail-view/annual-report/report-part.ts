import type { Entries, Field, Line, Row } from '../../fields'

/** One section of an annual report. It shows fields, entries, or figures. */
export interface ReportPart {
  title: string
  /** Its name among the tabs. A part without one belongs to the part above. */
  tab?: string
  when?: (report: Row) => unknown
  lines?: Line[]
  /** Each entry of a list, as a block of its own. */
  entries?: Entries & { of: string }
  /** Short values at the right, which compare. They may stand for each entry of a list. */
  figures?: { title?: string; of?: string; fields: Field[] }[]
  isFolded?: true
}

/** The list that a part tells of, where its title counts the entries. */
export const listIn = ({ entries, figures = [] }: ReportPart) => entries?.of ?? figures[0]?.of
