import { amountInWan, company, type Field, type Line } from '../../fields'

export const companyName = (label: string): Field => ({ label, value: 'ENTNAME', link: company('ENTNAME') })
export const typeAndStatus: Line = [
  { label: '企业类型', value: 'ENTTYPE' },
  { label: '经营状态', value: 'ENTSTATUS' },
]
export const capital: Field = { label: '注册资本', value: amountInWan('REGCAP', 'REGCAPCUR') }
export const founded: Field = { label: '成立时间', value: 'ESDATE' }
export const codes: Line = [
  { label: '统一社会信用代码', value: 'CREDITCODE' },
  { label: '注册号', value: 'REGNO' },
]
export const province: Field = { label: '所属省份', value: 'REGORGPROVINCE' }
