import { amountInWan, otherCompany, read, type Field, type Line, type Row } from '../../fields'

export const companyName = (label: string): Field => ({
  label,
  value: 'ENTNAME',
  // The user may come from that company.
  link: otherCompany('ENTNAME'),
})
export const typeAndStatus: Line = [
  { label: '企业类型', value: 'ENTTYPE' },
  { label: '经营状态', value: 'ENTSTATUS' },
]

/** Individual businesses state larger sums in 元. */
const isInYuan = ({ ENTTYPE, REGCAP }: Row) => ENTTYPE === '个体' && Number(REGCAP) >= 1000
export const capital: Field = {
  label: '注册资本',
  value(row) {
    const amount = read(row, amountInWan('REGCAP', 'REGCAPCUR'), {})
    return isInYuan(row) ? amount.replace(' 万', ' ') : amount
  },
}
export const founded: Field = { label: '成立时间', value: 'ESDATE' }
export const codes: Line = [
  { label: '统一社会信用代码', value: 'CREDITCODE' },
  { label: '注册号', value: 'REGNO' },
]
export const province: Field = { label: '所属省份', value: 'REGORGPROVINCE' }
