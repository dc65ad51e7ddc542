import { isCompany } from '../world/entities'
import { dayAfter } from '../world/random'
import type { Dimensions } from './record-list'

/** What a company owes the tax office and the customs, and how it broke their rules. */
export const taxes: Dimensions = {
  taxOwn: {
    fields: {
      evalDate: 'date',
      taxOrg: 'taxOffice',
      taxType: ['增值税', '企业所得税', '城市维护建设税', '城镇土地使用税', '印花税'],
      // Up to a fifth of its capital, in 元.
      taxSum: ({ random, subject }) =>
        String(Math.round(((isCompany(subject) && subject.capital) || 10) * 200_000 * random.next()) / 100),
      taxSumNew: ({ random, index }) => (index % 3 ? String(random.int(100, 300_000) / 100) : '0'),
    },
  },
  taxAbnormal: { fields: { evalDate: 'date', taxOrg: 'taxOffice', address: 'subjectAddress' } },
  taxBreakLaw: {
    fields: {
      evalReason: ['虚开增值税专用发票'],
      illegal: ({ date, random }) =>
        `经${random.pick(['稽查局检查', '税务局核查'])}，该单位在${dayAfter(date, -900)}至${dayAfter(date, -300)}期间，对外虚开增值税专用发票${random.int(3, 260)}份，价税合计${random.int(40, 3800)}万元。依照《中华人民共和国税收征收管理法》等有关规定，处以罚款${random.int(5, 50)}万元，并依法移送司法机关。`,
      evalDate: 'date',
      frName: 'representative',
      cardNo: 'representativeCode',
      financeName: 'person',
      financeCardNo: 'idNumber',
    },
  },
  customerDishonesty: {
    fields: {
      creditLevel: ['失信企业'],
      suitCreditLevelDate: 'date',
      registerCustoms: 'customs',
    },
  },
}
