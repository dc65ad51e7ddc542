/** One kind of records that a company has: all that the app knows of it besides its fields. */
export interface Dimension {
  /** Names it on the company's page, in addresses and in its number of records. */
  code: string
  /** What other pages call it. The name of its view is always known. */
  codes?: string[]
  name: string
  /** Its name on a tab, and on a tag of the company, where they differ. */
  tab?: string
  tag?: string
  /** The word that counts its records: 条 if left out. A longer one is the whole phrase after the number. */
  unit?: string

  /** Of a company's dimensions, those with an icon have a cell on its page. */
  icon?: string
  /** The cell's corner says that it is new, or popular. */
  mark?: 'latest' | 'hot'
  /** The cell shows no number. */
  noBadge?: true
  /** Names its number of records, where that isn't the code with "Count". */
  countKey?: string

  /** Code of its past records. They share its page, a tab each. */
  past?: string
  /** The codes of the tabs, where there are others. */
  tabs?: string[]

  /** The component that lists its records; named like the code if left out. */
  view?: string
  /** Names of list and count in the reply, for a component that serves several dimensions. */
  keys?: [list: string, count: string]
  /** Comes with one request, not page by page. */
  isWhole?: true
  /** The list says itself how much there is. */
  hasTotal?: true
  /** Explained behind the "?" of the title bar. */
  help?: string

  /** The module of the risk pages that shows it. */
  risk?: string
  /** That module shows single records; the list is the plain one. */
  isRiskListUndone?: true
  /** Its past records are marked as taken off a regulator's list. */
  marksPast?: true
}
