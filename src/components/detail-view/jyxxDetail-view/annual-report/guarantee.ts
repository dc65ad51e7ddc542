import { convertAmt, sBlank } from '@/common/util'
import { saysNothing, type Line, type Row } from '../../fields'

/** An amount in 万 as a report states it: the currency stands as it came. */
export const amountIn =
  (amount: string, currency: (row: Row) => string | undefined) =>
  (row: Row): string => {
    if (saysNothing(row[amount])) return ''
    const name = currency(row)
    return `${convertAmt(String(row[amount]))} 万${saysNothing(name) ? '' : name}`
  }

/** A debt for which the company vouches. */
export const guarantee: Line[] = [
  [
    { label: '保证的方式', value: 'gaType' },
    { label: '保证的期间', value: 'guarapPeriod' },
  ],
  [
    { label: '债权人', value: 'more' },
    { label: '债务人', value: 'mortGagor' },
  ],
  [
    {
      label: '履行债务的期限',
      value: ({ pefPerForm, pefPerTo }) => `${sBlank(pefPerForm)} 起\n${sBlank(pefPerTo)} 止`,
    },
    { label: '主债权数额', value: amountIn('priclasecAm', () => '人民币元') },
  ],
  { label: '主债权种类', value: 'priclasecKind' },
]
