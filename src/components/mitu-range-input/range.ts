/** A range is a text: both bounds around this sign. An empty side is an open end. */
export const rangeSign = '￥'

export function boundsOf(range: string): [low: string, high: string] {
  const [low = '', high = ''] = range.split(rangeSign)
  return [low, high]
}

/** An empty text when both ends are open. */
export const toRange = (low: string, high: string) => (low || high ? low + rangeSign + high : '')

const most = 2 ** 31 - 1

/** What a bound may not be, and for which quantity if not for all. The first rule that applies is told. */
const rules: { isWrong: (bound: string) => boolean; of?: string; message: string }[] = [
  {
    of: '参保人数',
    isWrong: (bound) => !/^\+?\d+$/.test(bound),
    message: `只允许输入[0-${most}]之间的整数`,
  },
  { isWrong: (bound) => parseInt(bound) < 0, message: '不允许输入负值' },
  {
    of: '注册资本',
    isWrong: (bound) => !/^\d+(\.\d{1,2})?$/.test(bound),
    message: '只允许保留小数点后两位',
  },
  { isWrong: (bound) => Number(bound) > most, message: `输入错误(最大值为${most})` },
]

export const boundFault = (quantity: string, bound: string) =>
  bound ? rules.find(({ of, isWrong }) => (!of || of === quantity) && isWrong(bound))?.message : undefined

export const isReversed = (range: string) => {
  const [low, high] = boundsOf(range)
  return Boolean(low && high) && Number(high) < Number(low)
}
