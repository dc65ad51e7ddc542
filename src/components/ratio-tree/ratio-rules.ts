/** Which shares a tree shows: an operator with a number of per cent, or "-1" for all. */
export const RISK_GRAPH_RATIO_LIST = [
  { label: '不限', value: '-1' },
  { label: '100%', value: '==100' },
  { label: '66.66%以上', value: '>66' },
  { label: '50%以上', value: '>50' },
  { label: '33.33%以上', value: '>33' },
  { label: '25%以上', value: '>25' },
  { label: '5%以上', value: '>=5' },
  { label: '不足5%', value: '<5' },
]

const comparisons: Record<string, (ratio: number, limit: number) => boolean> = {
  '==': (ratio, limit) => ratio === limit,
  '>': (ratio, limit) => ratio > limit,
  '>=': (ratio, limit) => ratio >= limit,
  '<': (ratio, limit) => ratio < limit,
}

/** Whether a share passes a rule. An unknown share passes every rule. */
export function compareValueByRule(rule = '', ratio?: string | number | null) {
  const share = String(ratio ?? '')
  if (!share || share === '-') return true
  const [, operator = '', limit = ''] = rule.match(/^([<=>]+)(.*)/) ?? []
  return comparisons[operator]?.(parseFloat(share), Number(limit)) ?? true
}
