import type { DimensionCountMap } from '@/api/company'
import { localStore } from '@/platform/local-store'

/** A reply without any number says nothing: all its dimensions would read as empty. */
export const hasNumbers = (counts?: DimensionCountMap | null): counts is DimensionCountMap =>
  Object.values(counts ?? {}).some((count) => count != null)

/** The page of a company leaves its numbers here for the scan of its risks. */
const pageCountsKey = 'riskScanCounts'
interface PageCounts {
  orderNo: string
  counts: DimensionCountMap
}

export const storePageCounts = (orderNo: string, counts: DimensionCountMap) =>
  localStore.set(pageCountsKey, { orderNo, counts } satisfies PageCounts)

/** Nothing when another company's page was the last: its numbers would say something false. */
export function readPageCounts(orderNo: string) {
  const stored = localStore.get<PageCounts>(pageCountsKey)
  return stored && stored.orderNo === orderNo ? stored.counts : undefined
}
