import { lastDayOf } from '../world/entities'
import type { Maker } from '../world/makers'
import { dayAfter } from '../world/random'
import { officeName } from '../world/regions'
import type { Dimension, Dimensions, Fields, Row } from './record-list'

const main = '杭州珩渡智能装备股份有限公司'

const uses = ['工业用地', '仓储用地', '商务金融用地', '科研用地']
const hectares: Maker = ({ random }) => (random.int(900, 90_000) / 10_000).toFixed(4)
const parcel: Maker = ({ date, region, random }) => `${region}${date.slice(0, 4)}GB${random.digits(5)}`
const landOffice: Maker = ({ region }) => `${officeName(region)}规划和自然资源局`

/** The plot on which the company built its works, as granted and as reported after the grant. */
const works = { region: '浙江省杭州市余杭区', use: '工业用地', size: '4.2000', price: '3150', years: '50年' }

const transfer: Fields = {
  landNo: parcel,
  landAddress: 'address',
  areaName: 'region',
  landOldUseUser: 'company',
  landNewUseUser: 'subject',
  landArea: hectares,
  landUse: uses,
  landUseType: ['出让', '划拨补办出让'],
  landTerm: ({ random }) => `${random.int(18, 50)}年`,
  landState: ['已开发', '部分开发'],
  landLevel: ['三级', '五级', '六级'],
  transferMode: ['协议转让', '拍卖', '司法裁定'],
  transferAmt: 'amountInWan',
  submissionDate: 'date',
  publishDate: 'dateAfter',
}
const transfers: Row[] = [
  {
    landNo: '330521104002GB00217',
    landAddress: '湖州市德清县雷甸镇白云南路东侧地块',
    areaName: '浙江省湖州市德清县',
    landOldUseUser: '湖州珩渡精密铸造有限公司',
    landNewUseUser: main,
    landArea: '1.3350',
    landUse: '工业用地',
    landUseType: '出让',
    landTerm: '41年',
    landState: '已开发',
    landLevel: '五级',
    transferMode: '协议转让',
    transferAmt: '1260',
    submissionDate: '2021-06-24',
    publishDate: '2021-07-02',
  },
]

const grant: Fields = {
  parcelNo: parcel,
  parcelLocation: 'address',
  areaName: 'region',
  transfereeUnit: 'subject',
  transferSubject: landOffice,
  landAreaSize: hectares,
  transfferPrice: 'amountInWan',
  transferPeriod: ['50年', '40年', '20年'],
  landUse: uses,
  remarks: ({ index }) =>
    index % 2 ? '' : '须在签订合同之日起一年内开工建设，投资强度不低于每公顷6,000万元。',
  publishDate: 'date',
}
const grants: Row[] = [
  {
    parcelNo: '余政工出〔2017〕32号',
    parcelLocation: '余政工出〔2017〕32号地块',
    areaName: works.region,
    transfereeUnit: main,
    transferSubject: '杭州市余杭区规划和自然资源局',
    landAreaSize: works.size,
    transfferPrice: works.price,
    transferPeriod: works.years,
    landUse: works.use,
    remarks: '用于建设智能装备生产基地',
    publishDate: '2017-09-14',
  },
]

const daysAfter =
  (days: number): Maker =>
  ({ date }) =>
    dayAfter(date, days)

/** What hasn't happened yet has no date. */
const happenedAfter =
  (days: number): Maker =>
  ({ date, subject }) =>
    dayAfter(date, days) > lastDayOf(subject) ? '' : dayAfter(date, days)

const result: Fields = {
  administrativeRegion: 'region',
  projectName: ({ random }) =>
    `年产${random.int(2, 90)}万套${random.pick(['精密部件', '储能设备', '控制器', '包装材料'])}项目`,
  projectLocation: 'address',
  landUsePerson: 'subject',
  supplyAreaSize: hectares,
  stockArea: hectares,
  landUse: uses,
  landSupplyMode: ['挂牌出让', '拍卖出让', '协议出让'],
  landUsePeriod: ['50年', '40年', '20年'],
  industryClass: ['通用设备制造业', '电气机械和器材制造业', '仓储业'],
  landGrade: ['三级', '五级', '六级'],
  transffePrice: 'amountInWan',
  agreedDeliveryDate: daysAfter(60),
  agreedStartDate: daysAfter(240),
  agreedCompletionDate: daysAfter(970),
  actualStartDate: happenedAfter(231),
  actualCompletionDate: happenedAfter(1040),
  approvedUnit: ({ region }) => `${officeName(region)}人民政府`,
  contractSignDate: 'date',
  paymentPeriodNo: ['1', '2'],
  agreedPaymentDate: daysAfter(30),
  agreedPaymentAmount: 'amountInWan',
  installmentAgreementRemarks: ['签订合同后三十日内付清', '分两期支付，第二期按贷款市场报价利率计息'],
  agreedAreaRatioLowerLimit: ['1.5', '2.0'],
  agreedAreaRatioUpperLimit: ['2.5', '3.2'],
  publishDate: ({ daysLater }) => `${daysLater(12)} 09:30:00`,
}
const results: Row[] = [
  {
    administrativeRegion: works.region,
    projectName: '珩渡智能装备生产基地',
    projectLocation: '杭州市余杭区仓前街道余杭塘路北侧',
    landUsePerson: main,
    supplyAreaSize: works.size,
    stockArea: '0.6800',
    landUse: works.use,
    landSupplyMode: '挂牌出让',
    landUsePeriod: works.years,
    industryClass: '通用设备制造业',
    landGrade: '六级',
    transffePrice: works.price,
    agreedDeliveryDate: '2017-11-27',
    agreedStartDate: '2018-05-27',
    agreedCompletionDate: '2020-05-27',
    actualStartDate: '2018-04-16',
    actualCompletionDate: '2020-03-31',
    approvedUnit: '杭州市余杭区人民政府',
    contractSignDate: '2017-09-27',
    paymentPeriodNo: '1',
    agreedPaymentDate: '2017-10-27',
    agreedPaymentAmount: works.price,
    installmentAgreementRemarks: '一次付清',
    agreedAreaRatioLowerLimit: '1.5',
    agreedAreaRatioUpperLimit: '2.5',
    publishDate: '2017-10-09 10:00:00',
  },
]

const lists = {
  landTransfer: {
    fields: transfer,
    written: { [main]: transfers },
    filter: { amount: 'transferAmt', date: 'submissionDate' },
  },
  landTransferPublicity: {
    fields: grant,
    written: { [main]: grants },
    filter: { amount: 'transfferPrice', date: 'publishDate' },
  },
  landTransferResultPublicity: {
    fields: result,
    written: { [main]: results },
    filter: { amount: 'transffePrice', date: 'contractSignDate' },
  },
} satisfies Dimensions

/** The same records as the search for a company's property finds them. */
const found = (code: keyof typeof lists): Dimension => ({ ...lists[code], countedAs: code, place: 'filter' })

/** Land that a company bought from its former user or from the state. */
export const land: Dimensions = {
  ...lists,
  tdzrList: found('landTransfer'),
  tdcrcjgsList: found('landTransferPublicity'),
  tdcrjggsList: found('landTransferResultPublicity'),
}
