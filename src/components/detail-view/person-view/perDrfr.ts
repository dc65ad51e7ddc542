import { defineDimensionList } from '../dimension-list'
import { capital, codes, companyName, founded, province, typeAndStatus } from './fields/company'

export default defineDimensionList({
  title: '法定代表人',
  apiName: 'personInfo',
  extractType: 'RYPOSFR',
  card: {
    layout: 'cells',
    lines: [companyName('企业(机构)名称'), typeAndStatus, [capital, founded], codes, province],
  },
})
