import { recordsIn, saysNothing, type Field, type Row } from '../../fields'

const kinds = {
  110: '城镇职工基本养老保险',
  210: '失业保险',
  310: '职工基本医疗保险',
  410: '工伤保险',
  510: '生育保险',
}

const figure =
  (field: string) =>
  ({ shbxxx }: Row) => {
    const value: unknown = recordsIn(shbxxx)[0]?.[field]
    return saysNothing(value) ? '' : value
  }

const fieldsOf =
  (prefix: string, labelOf: (name: string) => string) =>
  (defaultText?: string): Field[] =>
    Object.entries(kinds).map(([code, name]) => ({
      label: labelOf(name),
      value: figure(prefix + code),
      defaultText,
    }))

/** What a company says of its social insurance: staff, wages, payments and debts. */
export const insurance = {
  社会保险信息: fieldsOf('so', (name) => `${name}参保人数`),
  单位缴费基数: fieldsOf('totalWagesSo', (name) => `单位参加${name}缴费基数`),
  本期实际缴费金额: fieldsOf('totalPaymentSo', (name) => `参加${name}本期实际缴费金额`),
  累计欠缴金额: fieldsOf('unPaidSocialInsSo', (name) => `单位参加${name}累计欠缴金额`),
}
