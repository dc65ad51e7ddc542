import type { Field, Row } from './fields'

/** Controllers and owners: the backend sends a number for persons. */
export const isBeneficiaryPerson = ({ benefitKind }: Row) => benefitKind === 1

export const finalShare: Field = {
  label: '最终受益股份',
  value: 'benefitRatio',
  tip: '最终受益股份是基于公开数据进行股权穿透后得出的直接和间接持股比例之和，该数据仅供参考，不代表澜汐的任何立场。',
}
