import type { RecordSource } from '../world/makers'
import { Random } from '../world/random'
import { regionName } from '../world/regions'
import { disputeOf } from './disputes'
import type { Dimensions, Fields } from './record-list'

const properties: [kind: string, name: (place: string) => string][] = [
  ['房产', (place) => `${place}望川路121号3幢工业厂房及土地使用权`],
  ['机动车', () => '重型厢式货车一辆'],
  ['设备', (place) => `存放于${place}厂区内的数控加工中心六台`],
  ['股权', () => '持有的子公司30%股权'],
]

const agencies = ['杭州栎汀资产评估有限公司', '浙江澄衡房地产估价有限公司', '江苏汀岸资产评估有限公司']
const methods = ['委托评估', '网络询价', '定向询价', '当事人议价']

/** What the court had valued, and the prices that it was told, from high to low. */
function valuation(source: RecordSource) {
  const { subject, index, region } = source
  const random = new Random(`${subject.name} valuation ${index}`)
  const [kind, nameOf] = random.pick(properties)
  const highest = random.int(20, 900) * 10_000
  const prices = index % 3 === 1 ? [highest, highest * 0.92, highest * 0.85].map(Math.round) : [highest]
  const name = `${subject.name}${nameOf(regionName(region))}`
  return { kind, name, prices, method: random.pick(methods), agency: random.pick(agencies) }
}

const inWan = (amount: number) => String(Math.round(amount / 100) / 100)

const titleOf = (source: RecordSource) => `关于${valuation(source).name}的询价结果`

/** The document's address says what it is about. */
const reportOf = (source: RecordSource) => {
  const { name, prices, agency } = valuation(source)
  const about = new URLSearchParams({
    kind: 'valuation',
    company: agency,
    title: name,
    price: String(prices[0]),
  })
  return `https://court.example.com/valuation/${source.random.digits(8)}.pdf?${about}`
}

const text = (source: RecordSource) => {
  const { name, prices, method } = valuation(source)
  const { plaintiff, defendant, cause } = disputeOf(source)
  return `本院在执行${plaintiff.name}与${defendant.name}${cause}一案中，依法对${name}进行处置，采用${method}方式确定参考价为${prices.map((price) => `${price}元`).join('、')}。当事人对询价结果有异议的，可以在收到报告后五日内提出。`
}

const results: Fields = {
  propertyRight: (source) => valuation(source).name,
  caseCodeWash: 'executionCase',
  caseUniqueId: 'caseId',
  result: (source) => valuation(source).prices.join('、'),
  priceDefineType: (source) => valuation(source).method,
  court: 'court',
  publishDate: 'date',
  propertyType: (source) => valuation(source).kind,
  pdfUrl: (source) => (source.index % 4 === 3 ? '' : reportOf(source)),
  title: titleOf,
  content: text,
}

/** Property that a court has valued before it is sold. */
export const evaluations: Dimensions = {
  inquiryEvaluation: { fields: results },
  appointedInquiryEvaluation: {
    fields: {
      corporeName: (source) => valuation(source).name,
      caseCodeWash: 'executionCase',
      litigant: (source) => disputeOf(source).defendant.name,
      propertyType: (source) => valuation(source).kind,
      court: 'court',
      evaluateInstitution: (source) => valuation(source).agency,
      lotteryDate: 'date',
    },
  },
  /** The same valuations as the search for property finds them. */
  xjpgList: {
    countedAs: 'inquiryEvaluation',
    place: 'filter',
    filter: { amount: 'result', date: 'publishDate', kind: 'propertyType' },
    fields: {
      ...results,
      result: (source) => inWan(valuation(source).prices[0]!),
      caseCode: 'executionCase',
      owner: 'subject',
      applicant: (source) => disputeOf(source).plaintiff.name,
    },
  },
}
