import { defineDimensionList } from '../dimension-list'
import { capital, codes, companyName, founded, province, typeAndStatus } from './fields/company'

export default defineDimensionList({
  title: '在外任职',
  apiName: 'personInfo',
  extractType: 'RYPOSPER',
  card: {
    layout: 'cells',
    lines: [
      companyName('任职公司'),
      typeAndStatus,
      [capital, { label: '职务', value: 'POSITION' }],
      codes,
      [province, founded],
    ],
  },
})
