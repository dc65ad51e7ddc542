import { getIdCardNoInfo } from '@/common/util'
import { defineDimensionList } from '../dimension-list'
import { saysNothing, type Row } from '../fields'

/** 岑砚舟、男、330110********1234 */
const person = (name: string, cardNo: string) => (row: Row) => {
  if (saysNothing(row[name])) return ''
  const number = saysNothing(row[cardNo]) ? '' : String(row[cardNo])
  return [row[name], number && getIdCardNoInfo(number).sex, number].filter(Boolean).join('、')
}

const hasPersons = ({ frName, financeName }: Row) => frName || financeName

export default defineDimensionList({
  title: '税收违法',
  apiName: 'detail',
  extractType: 'taxBreakLaw',
  hasAdvert: true,
  card: {
    layout: 'cells',
    lines: [
      { label: '案件性质', value: 'evalReason' },
      { label: '主要违法事实及其处罚情况', value: 'illegal' },
      { label: '法定代表人(负责人)概要信息', value: person('frName', 'cardNo'), when: hasPersons },
      {
        label: '负有直接责任的财务负责人概要信息',
        value: person('financeName', 'financeCardNo'),
        when: hasPersons,
      },
      { label: '负有直接责任的中介机构概要信息', value: () => '-', when: hasPersons },
      { label: '认定日期或所属日期', value: 'evalDate' },
    ],
  },
})
