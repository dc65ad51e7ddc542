/** One tab. */
export interface TabRangeItem {
  name: string
  /** How much there is behind the tab. */
  count?: number | null
  hidden?: boolean
}

/** Without the counts that some names carry. */
export const plainName = (name: string) => name.replace(/\(\$?\d+\)/g, '')

/** Known to have nothing to show. */
export const isEmptyTab = ({ count }: TabRangeItem) => count === null || Number(count) <= 0

/**
 * The strip shows every tab that isn't hidden, but only tabs with records have a page. So a tab's place in the
 * strip, its page and its slot, numbered as the tabs were given, may be three different numbers.
 */
export function arrangeTabs(range: TabRangeItem[], ignoreCount: boolean) {
  const shown = range.map((tab, slot) => ({ tab, slot })).filter(({ tab }) => !tab.hidden)
  const paged = ignoreCount ? shown : shown.filter(({ tab }) => Number(tab.count) > 0)
  const found = (place: number, other: number) => (place < 0 ? Math.max(0, other) : place)
  return {
    shown,
    paged,
    pageOf: (tab: number) => found(paged.indexOf(shown[tab]!), tab),
    tabOf: (page: number) => found(shown.indexOf(paged[page]!), page),
  }
}
