import { isCompany, type Party } from '../world/entities'
import { partyCode, type RecordSource } from '../world/makers'
import type { Dimension, Dimensions, Fields } from './record-list'

/** Published with its middle hidden. */
export const hiddenCode = (party: Party) => partyCode(party).replace(/^(.{4}).*(.{4})$/, '$1****$2')

const pledges = (states: string[], more: Fields = {}): Dimension => ({
  fields: {
    imporgId: 'number',
    pledgor: 'party',
    pledgorId: 'partyId',
    pledgorType: 'partyType',
    relatedCompany: 'subject',
    relatedCompanyId: 'subjectId',
    entid: 'subjectId',
    pledgee: 'party',
    pledgeeId: 'partyId',
    pledgeeType: 'partyType',
    pledgorIdNumBlock: (source) => hiddenCode(source.party('pledgor')),
    pledgeeIdNumBlock: (source) => hiddenCode(source.party('pledgee')),
    pledgedAmount: (source) => `${source.random.int(5, 900) * 10}万元`,
    exeState: states,
    pledgeFilingDate: 'date',
    ...more,
  },
})

const amount = ({ random }: RecordSource) => (random.int(20, 900) * 10_000).toLocaleString('en-US')

export const equityPledges: Dimensions = {
  stockImpawnNow: pledges(['有效']),
  stockImpawnHistory: pledges(['注销', '撤销'], {
    canreason: ['主债权消灭', '质权实现', '质权人放弃质权'],
    candate: 'dateAfter',
  }),

  /** Shares that a holder pledged. The reply says whether the company is a listed one. */
  gqzyList: {
    countedAs: 'stockImpawnNow',
    place: 'group',
    counts: (_, subject) => ({ ssxxCount: isCompany(subject) && subject.type === 'listed' ? 6 : 0 }),
    fields: {
      entityName: 'party',
      stockName: ({ subject, random }) =>
        isCompany(subject) && subject.type === 'listed' ? random.pick(subject.holdings).holder.name : '',
      CompanyName: 'subject',
      pledgeAmount: amount,
      pledgeValue: amount,
      sharesRatio: ({ random }) => String(random.int(100, 9900) / 100),
      capitalSharesRatio: ({ random }) => String(random.int(10, 2000) / 100),
      startDate: 'date',
      endDate: 'dateOfEnd',
      pledgeAgency: ['杭州澄川银行余杭支行', '江南汀岸证券股份有限公司', '长汐农村商业银行开发区支行'],
      pledgeReason: ['为控股子公司的银行借款提供担保', '补充流动资金', '股票质押式回购交易'],
      pledgePurpose: ['融资', '担保'],
      warningLine: ({ random }) => String(random.int(400, 900) / 100),
      closingPrice: ({ random }) => String(random.int(1000, 4000) / 100),
      jobberLine: ({ random }) => String(random.int(300, 700) / 100),
      caseType: ['质押中', '已解除质押'],
      publishDate: 'dateAfter',
    },
  },
  gqczList: {
    countedAs: 'stockImpawnHistory',
    place: 'registration',
    fields: {
      stkPawnRegNo: 'number',
      stkPawnCzPer: 'party',
      stkPawnZqPer: 'party',
      stkPawnCzAmt: 'amountInWan',
      stkPawnRegDate: 'date',
      stkPawnStatus: ['有效', '无效', '——'],
    },
  },
}
