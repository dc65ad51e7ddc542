import { isBlank } from '@/common/util'
import { defineDimensionList } from '../dimension-list'
import type { Mark, Row } from '../fields'

/** The registration's state; a dash is none. */
export function stateOf({ stkPawnStatus: text }: Row): Mark | undefined {
  if (isBlank(text) || /^[-—\s]+$/.test(text)) return undefined
  return { text, tone: text === '有效' ? 'green' : 'red' }
}

export const pledgeFields = [
  { label: '登记编号', value: 'stkPawnRegNo' },
  { label: '出质人', value: 'stkPawnCzPer' },
  { label: '质权人', value: 'stkPawnZqPer' },
  { label: '出质股权数额(万元)', value: 'stkPawnCzAmt' },
]
export const registrationDate = { label: '登记日期', value: 'stkPawnRegDate' }

export default defineDimensionList({
  title: '股权出质',
  apiName: 'basicInfo',
  extractType: 'gqczList',
  countKey: 'gqczCount',
  open: 'guQuanChuZhi-Detail',
  card: {
    layout: 'cells',
    mark: stateOf,
    lines: [...pledgeFields, registrationDate],
  },
})
