import type { DimensionCountMap } from '@/api/company'
import { formatLabel } from '@/hooks/entity'
import { gridSections, type GridSection, type GridTab } from './grid-items'

export type { GridSection }

const listedTitle = '上市信息'
export const registrationTitle = '基本信息'

/** Counts that are the sum of others. */
const sums: Record<string, string[]> = {
  appAndMiniprogramCount: ['propertyAppCount', 'propertyMiniprogramCount'],
}

const countOf = (counts: DimensionCountMap, key = ''): number =>
  (sums[key] ?? [key]).reduce((sum, part) => sum + (Number(counts[part]) || 0), 0)

/**
 * The groups with a company's counts. Only listed companies have the first one. A number that is shown already
 * stays when the counts are asked again.
 */
export function countedSections(
  counts: DimensionCountMap,
  typeCode?: string,
  shown: GridSection[] = [],
): GridSection[] {
  const before = new Map(shown.flatMap(({ list }) => list).map((item) => [item.code, item]))
  const isListed = countOf(counts, 'ssxxBasicCount') > 0 || before.has('ssxxBasic')
  return gridSections
    .filter(({ title }) => title !== listedTitle || isListed)
    .map(({ title, list }) => ({
      title,
      list: list.map((item) => ({
        ...item,
        text: title === registrationTitle ? formatLabel(item.text, typeCode) : item.text,
        badge: before.get(item.code)?.badge || countOf(counts, item.countKey),
        historyBadge: before.get(item.code)?.historyBadge || countOf(counts, item.historyCountKey),
      })),
    }))
}

/** The tabs of a cell's list, closed where there is nothing. */
export const countedTabs = (tabs: GridTab[], counts: DimensionCountMap) =>
  tabs.map((tab) => {
    const count = countOf(counts, tab.countKey)
    return { ...tab, count, disabled: count === 0 }
  })
