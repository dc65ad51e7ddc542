import { RISK_GRAPH_LIST } from '@/common/statistics'

/** Index of a graph; the first one stands in for any other value. */
export const findCurrentByValue = (graph?: string) =>
  Math.max(
    0,
    RISK_GRAPH_LIST.findIndex(({ value }) => value === graph),
  )

/** Upper ends of the spans in seconds. */
const spans: [number, string][] = [
  [10, '0-10s'],
  [30, '10-30s'],
  [50, '30-50s'],
  [60, '50s-1min'],
  [90, '1min-1min30s'],
  [120, '1min30-2min'],
  [300, '2min-5min'],
]

/** How long a graph was looked at, as statistics count it. */
export const formatVisitTime = (seconds: number) => spans.find(([end]) => seconds <= end)?.[1] ?? '5min以上'
