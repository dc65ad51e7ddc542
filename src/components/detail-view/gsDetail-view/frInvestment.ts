import { defineDimensionList } from '../dimension-list'
import { amountInWan } from '../fields'
import { elsewhere, representative } from './fields/other-company'

export default defineDimensionList({
  title: '法定代表人对外投资',
  apiName: 'basicInfo',
  extractType: 'frdwtzList',
  countKey: 'frdwtzCount',
  card: {
    layout: 'cells',
    lines: [
      elsewhere,
      [representative, { label: '投资数额', value: amountInWan('subConAm', 'currency') }],
      [
        { label: '注册资本', value: amountInWan('regCap', 'regCapCur') },
        { label: '投资比例', value: 'fundedRatio' },
      ],
      [
        { label: '成立日期', value: 'esDate' },
        { label: '经营状态', value: 'entStatus' },
      ],
    ],
  },
})
