import { company, party } from '../fields'
import type { RecordTables } from './index'

const number = { label: '登记编号', value: 'imporgId' }
const pledgor = { label: '出质人', value: 'pledgor', link: party('pledgor') }
const pledgee = { label: '质权人', value: 'pledgee', link: party('pledgee') }
const amount = { label: '出质股权数额', value: 'pledgedAmount' }
const state = { label: '状态', value: 'exeState' }
const target = { label: '出质股权标的企业', value: 'relatedCompany' }

export default {
  opens: 'plain',
  row: {
    layout: 'cells',
    lines: [
      number,
      pledgor,
      { ...target, link: company('relatedCompany', 'relatedCompanyId') },
      pledgee,
      amount,
      state,
      { label: '登记日期', value: 'pledgeFilingDate' },
    ],
  },
  sections: [
    {
      lines: [
        [number, state],
        [pledgor, { label: '出质人证件号码', value: 'pledgorIdNumBlock' }],
        [amount, { ...target, link: company('relatedCompany', 'entid') }],
        [pledgee, { label: '质权人证件号码', value: 'pledgeeIdNumBlock' }],
        { label: '股权出质登记日期', value: 'pledgeFilingDate' },
      ],
    },
    {
      lines: [
        { label: '撤销原因', value: 'canreason' },
        { label: '撤销日期', value: 'candate' },
      ],
    },
  ],
} satisfies RecordTables
