import { defineDimensionList } from '../dimension-list'
import { amountInWan, read, type Row } from '../fields'
import { capital, codes, companyName, founded, province, typeAndStatus } from './fields/company'

/** Individual businesses state larger sums in 元. */
const isInYuan = ({ ENTTYPE, REGCAP }: Row) => ENTTYPE === '个体' && Number(REGCAP) >= 1000

const inYuanOrWan = (row: Row) => {
  const amount = read(row, amountInWan('REGCAP', 'REGCAPCUR'), {})
  return isInYuan(row) ? amount.replace(' 万', ' ') : amount
}

export default defineDimensionList({
  title: '法定代表人',
  apiName: 'personInfo',
  extractType: 'RYPOSFR',
  card: {
    layout: 'cells',
    lines: [
      companyName('企业(机构)名称'),
      typeAndStatus,
      [{ ...capital, value: inYuanOrWan }, founded],
      codes,
      province,
    ],
  },
})
