import { caseNumber, claim, court, filedOn, unpaid } from '../../case-fields'
import { linkedName } from '../../drawn-values'
import type { Card, Field, Row, Section } from '../../fields'

/** Marks the record of an enforcement that ended without the debt being paid. */
export const finalCase = 'judicialRisK-executedXXDetail-zhongben'

const isFinal = ({ modelType }: Row) => modelType === finalCase
const debtor: Field = { label: '主体名称', value: 'entityName' }
const red = () => 'var(--red)'

export const executedCard: Card = {
  layout: 'rows',
  lines: [caseNumber, { label: '被执行人', value: 'entityName' }, claim, court, filedOn],
}

export const executedSections: Section[] = [
  {
    lines: [
      debtor,
      [{ label: '主体代码', value: 'entityId' }, claim],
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

const amounts: Field[] = [
  { ...unpaid, color: red },
  { ...claim, color: red },
]

export const finalCaseCard = (more: Field[] = []): Card => ({
  layout: 'rows',
  lines: [caseNumber, debtor, ...amounts, court, filedOn, ...more],
})

export const endedOn: Field = { label: '终本日期', value: 'publishDate' }

export const finalCaseSections: Section[] = [
  {
    lines: [
      { label: '案号', value: 'caseCode' },
      { ...debtor, draw: (row, context) => linkedName(row.entityName, context) },
      { label: '主体代码', value: 'entityId' },
      amounts,
      court,
      [filedOn, endedOn],
    ],
  },
]
