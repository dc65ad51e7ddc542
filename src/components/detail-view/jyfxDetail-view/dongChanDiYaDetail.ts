import { defineDimensionDetail } from '../dimension-detail'
import { period, saysNothing, type Line, type Row, type Section } from '../fields'

/** A part of the record, which stands only if it says anything. */
const part = (title: string, name: string, fields: string[], lines: Line[]): Section => ({
  title,
  each: name,
  when: ({ [name]: record }: Row) => fields.some((field) => !saysNothing(record?.[field])),
  lines,
})

export default defineDimensionDetail({
  title: '动产抵押详情',
  sections: [
    {
      title: '动产抵押登记信息',
      lines: [
        [
          { label: '登记编号', value: 'mabRegNo' },
          { label: '登记日期', value: 'mabRegDate' },
        ],
        { label: '登记机关', value: 'mabRegOrg' },
      ],
    },
    part(
      '抵押权人信息',
      'dyqrxx',
      ['mabPerName', 'mabPerCerType', 'mabPerCerNo', 'mabPerDom'],
      [
        { label: '抵押权人名称', value: 'mabPerName' },
        [
          { label: '抵押权人证照类型', value: 'mabPerCerType' },
          { label: '抵押权人证照号码', value: 'mabPerCerNo' },
        ],
        { label: '住所地', value: 'mabPerDom' },
      ],
    ),
    part(
      '被担保主债权信息',
      'bdbzzqxx',
      ['debtSDate', 'debtEDate', 'mabDebtType', 'mabDebtAmt', 'mabDebtRange', 'mabDebtRmk'],
      [
        { label: '债务人履行债务的期限', value: period('debtSDate', 'debtEDate') },
        [
          { label: '种类', value: 'mabDebtType' },
          { label: '数额', value: 'mabDebtAmt', isAmount: true },
        ],
        { label: '担保的范围', value: 'mabDebtRange' },
        { label: '备注', value: 'mabDebtRmk' },
      ],
    ),
    {
      title: (_, index) => `抵押物信息${index + 1}`,
      each: 'dywxxList',
      lines: [
        { label: '抵押物名称', value: 'mabPawnName' },
        { label: '所有权或使用权归属', value: 'mabPawnOwner' },
        { label: '数量、质量、状况、所在地等情况', value: 'mabPawnDetails' },
        { label: '备注', value: 'mabPawnRmk' },
      ],
    },
    part(
      '变更信息',
      'bgxx',
      ['mabAltDate', 'mabAltDetails'],
      [
        { label: '变更日期', value: 'mabAltDate' },
        { label: '变更内容', value: 'mabAltDetails' },
      ],
    ),
    part(
      '注销信息',
      'zxxx',
      ['mabCanDate', 'mabCanRes'],
      [
        { label: '注销日期', value: 'mabCanDate' },
        { label: '注销原因', value: 'mabCanRes' },
      ],
    ),
  ],
})
