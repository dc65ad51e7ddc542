import { defineDimensionDetail } from '../dimension-detail'
import { caseCode, claim, court, debtor, filedOn, withMaskedNumber } from './fields/enforcement'

export default defineDimensionDetail({
  title: '被执行人详情',
  prepare: withMaskedNumber('CARDNUMCLEAN'),
  sections: [
    {
      lines: [
        debtor,
        { label: '主体代码', value: 'CARDNUMCLEAN' },
        { label: '被执行人类型', value: 'TYPE' },
        caseCode,
        claim,
        court,
        { label: '案件状态', value: 'CASESTATE' },
        filedOn,
      ],
    },
  ],
})
