import { between, company } from '../fields'
import type { RecordTables } from './index'

const number = { label: '登记编号', value: 'mortgageNo' }
const date = { label: '登记日期', value: 'registrationDate' }
const mortgagor = { label: '抵押人', value: 'mortgagor', link: company('mortgagor', 'mortgagorId') }
const holder = { value: 'collateralHolder', link: company('collateralHolder', 'collateralHolderId') }
const term = { label: '债务人履行债务的期限', draw: between('froFrom', 'froTo'), defaultText: '' }

export default {
  opens: 'fetched',
  row: {
    layout: 'cells',
    lines: [
      number,
      mortgagor,
      { ...holder, label: '抵押权人' },
      { label: '被担保主债权数额', value: 'debtAmount', isAmount: true },
      term,
      { label: '状态', value: 'mortgageStatus' },
      date,
    ],
  },
  sections: [
    { title: '动产抵押登记信息', lines: [{ label: '登记机关', value: 'regorgName' }, [number, date]] },
    {
      title: '抵押权人信息',
      lines: [
        { ...holder, label: '抵押权人名称' },
        { label: '住所地', value: 'address' },
        { label: '抵押权人证照类型', value: 'blictype' },
        { label: '抵押权人证照号码', value: 'blicnoBlock' },
      ],
    },
    {
      title: '被担保主债权信息',
      lines: [
        mortgagor,
        term,
        [
          { label: '种类', value: 'debtType' },
          { label: '数额', value: 'debtAmount', isAmount: true },
        ],
        [
          { label: '担保的范围', value: 'debtCoverage' },
          { label: '备注', value: 'remark' },
        ],
      ],
    },
    {
      title: (_, index) => `抵押物信息${index + 1}`,
      each: 'mortCollateralList',
      lines: [
        { label: '抵押物名称', value: 'collateralName' },
        { label: '所有权或使用权归属', value: 'ownership' },
        { label: '数量、质量、状况、所在地等情况', value: 'collateralDescription' },
        { label: '备注', value: 'remark' },
      ],
    },
    {
      title: (_, index) => `变更信息${index + 1}`,
      each: 'mortAlterList',
      lines: [
        { label: '变更日期', value: 'alterDate' },
        { label: '变更内容', value: 'alterContent' },
      ],
    },
  ],
} satisfies RecordTables
