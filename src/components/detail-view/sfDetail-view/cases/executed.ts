import { caseNumber, claim, court, filedOn, unpaid } from '../../case-fields'
import { linkedName } from '../../drawn-values'
import type { Card, Field, Row, Section } from '../../fields'

/** Marks the record of an enforcement that ended without the debt being paid. */
export const finalCase = 'judicialRisK-executedXXDetail-zhongben'

const isMarkedFinal = ({ modelType }: Row) => modelType === finalCase
const red = () => 'var(--red)'

export const debtor: Field = { label: '主体名称', value: 'entityName' }
export const claimInYuan: Field = { label: '执行标的（元）', value: 'execMoney', isAmount: true }

export const executedCard: Card = {
  layout: 'rows',
  lines: [caseNumber, { label: '被执行人', value: 'entityName' }, claim, court, filedOn],
}

interface ExecutedFields {
  name?: Field
  amount?: Field
  /** Says of which records the end is shown. */
  isFinal?: (row: Row) => unknown
}

export const executedSections = ({
  name = debtor,
  amount = claim,
  isFinal = isMarkedFinal,
}: ExecutedFields = {}): Section[] => [
  {
    lines: [
      name,
      [{ label: '主体代码', value: 'entityId' }, amount],
      court,
      [filedOn, caseNumber],
      { label: '案件状态', value: 'caseState' },
      [
        { label: '终本时间', value: 'publishDate', when: isFinal },
        { label: '未履行金额（元）', value: 'unexecMoney', isAmount: true, when: isFinal },
      ],
    ],
  },
]

const redAmounts: Field[] = [unpaid, claim].map((field) => ({ ...field, color: red }))

export const finalCaseCard = ({ amounts = redAmounts, more = [] as Field[] } = {}): Card => ({
  layout: 'rows',
  lines: [caseNumber, debtor, ...amounts, court, filedOn, ...more],
})

export const endedOn: Field = { label: '终本日期', value: 'publishDate' }

export const finalCaseSections = (number: Field, amounts: Field[] = redAmounts): Section[] => [
  {
    lines: [
      number,
      { ...debtor, draw: (row, context) => linkedName(row.entityName, context) },
      { label: '主体代码', value: 'entityId' },
      amounts,
      court,
      [filedOn, endedOn],
    ],
  },
]
