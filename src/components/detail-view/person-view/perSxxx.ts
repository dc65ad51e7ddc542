import { defineDimensionList } from '../dimension-list'
import { caseCode, court, debtor, filedOn, publishedOn, withMaskedNumber } from './fields/enforcement'

export default defineDimensionList({
  title: '失信被执行人',
  apiName: 'personInfo',
  extractType: 'PUNISHBREAK',
  prepare: withMaskedNumber('CARDNUM'),
  open: 'perSxxxDetail',
  card: {
    layout: 'rows',
    lines: [
      debtor,
      caseCode,
      // Only debtors who are still on the list are sent.
      { label: '案件状态', value: () => '未下架' },
      filedOn,
      court,
      publishedOn,
    ],
  },
})
