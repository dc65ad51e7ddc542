import { dimensionGroups, tabsOf, type Dimension } from '@/common/dimensions'

/** One tab of a dimension's list page. */
export interface GridTab {
  name: string
  dataType: string
  countKey: string
  /** Written when the cell is tapped. */
  count?: number
  disabled?: boolean
}

/** One dimension of a company as a cell of its page. */
export interface GridItem {
  code: string
  /** Key of the count that the cell shows. */
  countKey: string
  /** The cell that holds the past records, and their count. */
  historyCode?: string
  historyCountKey?: string
  tabs?: GridTab[]
  icon: string
  text: string
  noBadge?: boolean
  /** Corner marks of new and of popular dimensions. */
  latest?: boolean
  hot?: boolean
  /** Colour of icon and count while there are records. */
  class: 'icon-blue' | 'icon-red' | 'icon-brown'
  /** Written by the company's page. */
  badge?: number
  historyBadge?: number
  current?: number
  qynbShareHolderYear?: string
  /** The annual report to show first. */
  currentYear?: string
}

/** One titled group of a company's dimensions. */
export interface GridSection {
  title: string
  list: GridItem[]
}

const colours: Record<string, GridItem['class']> = {
  法律诉讼: 'icon-red',
  经营风险: 'icon-red',
  历史信息: 'icon-brown',
}

const countKeyOf = ({ code, countKey = `${code}Count` }: Pick<Dimension, 'code' | 'countKey'>) => countKey

function cellOf(dimension: Dimension, title: string): GridItem {
  const { code, icon = '', name, noBadge, mark, past } = dimension
  const tabs = tabsOf(dimension)
  return {
    code,
    icon,
    text: name,
    noBadge,
    latest: mark === 'latest',
    hot: mark === 'hot',
    class: colours[title] ?? 'icon-blue',
    countKey: countKeyOf(dimension),
    historyCode: past,
    historyCountKey: past && countKeyOf({ code: past }),
    // The tabs have counts of their own.
    tabs: tabs.length
      ? tabs.map(({ code, name, tab = name }) => ({ name: tab, dataType: code, countKey: `${code}Count` }))
      : undefined,
  }
}

export const gridSections: GridSection[] = Object.entries(dimensionGroups).map(([title, group]) => ({
  title,
  list: group.filter(({ icon }) => icon).map((dimension) => cellOf(dimension, title)),
}))
