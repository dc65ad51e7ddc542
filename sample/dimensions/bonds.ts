import { brandOf } from '../world/brand'
import type { RecordSource } from '../world/makers'
import { dayAfter, Random } from '../world/random'
import type { Dimensions } from './record-list'

const kinds = [
  { type: '超短期融资债券', mark: 'SCP', years: 0.74 },
  { type: '一般中期票据', mark: 'MTN', years: 3 },
  { type: '一般公司债', mark: '', years: 5 },
]

/** The terms of one bond; every field of the record reads them. */
function bond({ subject, index, date }: RecordSource) {
  const random = new Random(`${subject.name} bond ${index}`)
  const { type, mark, years } = random.pick(kinds)
  const year = date.slice(2, 4)
  const name = `${year}${brandOf(subject)}${mark}${String(random.int(1, 9)).padStart(3, '0')}`
  return { name, type, years, isPublic: mark !== '', rate: (random.int(210, 560) / 100).toFixed(2), random }
}

export const bonds: Dimensions = {
  financeBondInfo: {
    fields: {
      bondShortName: (source) => bond(source).name,
      bondCode: ({ random }) => `10${random.digits(7)}`,
      bondType: (source) => bond(source).type,
      bondReleaseDate: 'date',
      listingMarketDate: ({ date }) => dayAfter(date, 3),
      isinCode: ({ random }) => `CND1000${random.digits(5)}`,
      publisher: 'subject',
      currencyType: ['人民币'],
      expireCashDate: (source) => dayAfter(source.date, bond(source).years * 365),
      delistingDate: (source) => dayAfter(source.date, bond(source).years * 365 - 1),
      bondMaturity: (source) => (bond(source).years < 1 ? '270日' : `${bond(source).years}年`),
      faceValue: ['100'],
      issuePrice: ['100'],
      planIssueQuantity: ['5', '8', '10'],
      actualIssueQuantity: ['3', '5'],
      interestBearingBenchmark: ['实际/实际', '实际/365'],
      couponType: ['附息式固定利率', '附息式浮动利率'],
      bondValueDate: ({ date }) => dayAfter(date, 2),
      interestPaymentsFrequency: ['年', '到期一次还本付息'],
      couponRate: (source) => bond(source).rate,
      issuanceYieldRate: (source) => bond(source).rate,
      referenceYieldRate: (source) => bond(source).rate,
      benchmarkInterestRateName: ['一年期贷款市场报价利率'],
      benchmarkInterestRate: ['3.10', '3.45'],
      benchmarkInterestMargin: ['0.35', '0.80'],
      circulationRange: ['全国银行间债券市场'],
      creditRatingAgency1: ['澄砚国际信用评级有限公司', '汀岸资信评估有限公司'],
      debtEntityRating1: ['AAA/AAA', 'AA+/AA+', 'AA+/AA'],
      creditRatingAgencySecond: ({ index }) => (index % 3 ? '' : '栎川信用评估有限公司'),
      debtRatingSecond: ({ index }) => (index % 3 ? '' : 'AA+/AA'),
      exerciseRightsType: ['赎回', '回售', '调整票面利率'],
      exerciseRightsDate: 'dateOfEnd',
      trusteeship: ['银行间市场清算所', '中央国债登记结算机构'],
      applicableMarket: ['银行间债券市场'],
      specialVarieties: ['绿色债券', '科技创新债券'],
    },
  },
}
