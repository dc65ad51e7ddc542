import { defineDimensionList } from '../dimension-list'
import { amountInWan } from '../fields'
import { capital, codes, companyName, founded, province, typeAndStatus } from './fields/company'

export default defineDimensionList({
  title: '对外投资',
  apiName: 'personInfo',
  extractType: 'RYPOSSHA',
  card: {
    layout: 'cells',
    lines: [
      companyName('被投资企业名称'),
      typeAndStatus,
      [capital, { label: '出资比例', value: 'FUNDEDRATIO' }],
      [
        { label: '认缴出资额', value: amountInWan('SUBCONAM', 'CURRENCY') },
        { label: '出资方式', value: 'CONFORM' },
      ],
      codes,
      [province, founded],
    ],
  },
})
