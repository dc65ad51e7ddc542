import type { Company, Party } from '../world/entities'
import { companyIn } from '../world/history'
import { partyCode, type RecordSource } from '../world/makers'
import { Random } from '../world/random'
import type { Dimension, Dimensions, Fields } from './record-list'

/** Published with its middle hidden. */
const hiddenCode = (party: Party) => partyCode(party).replace(/^(.{4}).*(.{4})$/, '$1****$2')

/** Shares of somebody who holds them, or held them, and what of them is pledged or frozen, in 万元. */
export function sharesOf({ subject, code, index, date }: RecordSource) {
  const random = new Random(`${subject.name} ${code} ${index} shares`)
  const company = subject as Company
  const { holdings, capital = 0 } = code.endsWith('History') ? companyIn(company, parseInt(date)) : company
  const { holder, share } = random.pick(holdings.filter(({ since = '' }) => since <= date)) ?? holdings[0]!
  const part = random.pick([0.05, 0.1, 0.12])
  return { holder, share, part, worth: Math.round(capital * share * part) / 100 }
}

const lenders = ['杭州澄川银行余杭支行', '江南汀岸证券股份有限公司', '长汐农村商业银行开发区支行']
const lenderOf = ({ subject, index }: RecordSource) => lenders[(subject.name.length + index) % 3]!
const stateOf = ({ index }: RecordSource) => (index % 4 ? '注销' : '撤销')

const pledges = (exeState: Fields[string], more: Fields = {}): Dimension => ({
  fields: {
    imporgId: 'number',
    pledgor: (source) => sharesOf(source).holder.name,
    pledgorId: (source) => sharesOf(source).holder.id,
    pledgorType: (source) => (sharesOf(source).holder.isPerson ? 'per' : 'ent'),
    relatedCompany: 'subject',
    relatedCompanyId: 'subjectId',
    entid: 'subjectId',
    pledgee: lenderOf,
    pledgorIdNumBlock: (source) => hiddenCode(sharesOf(source).holder),
    pledgeeIdNumBlock: () => '9133****2M7X',
    pledgedAmount: (source) => `${sharesOf(source).worth}万元`,
    exeState,
    pledgeFilingDate: 'date',
    ...more,
  },
})

const inYuan = (source: RecordSource) => (sharesOf(source).worth * 10_000).toLocaleString('en-US')

export const equityPledges: Dimensions = {
  stockImpawnNow: pledges(() => '有效'),
  stockImpawnHistory: pledges(stateOf, {
    canreason: ['主债权消灭', '质权实现', '质权人放弃质权'],
    candate: 'dateAfter',
  }),

  /** Shares that a holder pledged. The reply says whether the company is a listed one. */
  gqzyList: {
    countedAs: 'stockImpawnNow',
    place: 'group',
    counts: (_, subject) => ({ ssxxCount: (subject as Company).type === 'listed' ? 6 : 0 }),
    fields: {
      entityName: (source) => sharesOf(source).holder.name,
      stockName: (source) =>
        (source.subject as Company).type === 'listed' ? sharesOf(source).holder.name : '',
      CompanyName: 'subject',
      pledgeAmount: inYuan,
      pledgeValue: inYuan,
      sharesRatio: (source) => String(sharesOf(source).part * 100),
      capitalSharesRatio: (source) => (sharesOf(source).part * sharesOf(source).share).toFixed(2),
      startDate: 'date',
      endDate: 'dateOfEnd',
      pledgeAgency: lenderOf,
      pledgeReason: ['为控股子公司的银行借款提供担保', '补充流动资金', '股票质押式回购交易'],
      pledgePurpose: ['融资', '担保'],
      warningLine: ({ random }) => String(random.int(400, 900) / 100),
      closingPrice: ({ random }) => String(random.int(1000, 4000) / 100),
      jobberLine: ({ random }) => String(random.int(300, 700) / 100),
      caseType: () => '质押中',
      publishDate: 'dateAfter',
    },
  },
  gqczList: {
    countedAs: 'stockImpawnHistory',
    place: 'registration',
    fields: {
      stkPawnRegNo: 'number',
      stkPawnCzPer: (source) => sharesOf(source).holder.name,
      stkPawnZqPer: lenderOf,
      stkPawnCzAmt: (source) => String(sharesOf(source).worth),
      stkPawnRegDate: 'date',
      stkPawnStatus: stateOf,
    },
  },
}
