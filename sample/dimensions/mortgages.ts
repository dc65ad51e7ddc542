import { noCompanyId } from '../world/entities'
import { established } from '../world'
import type { RecordSource } from '../world/makers'
import { dayAfter, Random } from '../world/random'
import { hiddenCode } from './equity-pledges'
import type { Dimension, Dimensions, Fields } from './record-list'

/** What a mortgage of movables secures, in 万元, and for whom. Two kinds of lists tell of the same ones. */
function debt({ subject, index }: RecordSource) {
  const random = new Random(`${subject.name} secured ${index}`)
  return { amount: String(random.int(5, 900) * 10), holder: random.pick(established.companies) }
}
const isCancelled = ({ index }: RecordSource) => index % 3 === 2
const stateOf = (source: RecordSource) => (isCancelled(source) ? '注销' : '有效')

const chattel: Fields = {
  mortgageNo: 'number',
  mortgagor: 'subject',
  mortgagorId: 'subjectId',
  collateralHolder: (source) => debt(source).holder.name,
  collateralHolderId: (source) => debt(source).holder.id,
  debtAmount: (source) => `${debt(source).amount}万元`,
  froFrom: 'date',
  froTo: 'dateOfEnd',
  mortgageStatus: stateOf,
  registrationDate: 'dateAfter',
}

const chattelDetails: Fields = {
  regorgName: 'authority',
  address: (source) => debt(source).holder.address,
  blictype: () => '营业执照',
  blicnoBlock: (source) => hiddenCode(debt(source).holder),
  debtType: ['买卖合同', '借款合同'],
  debtCoverage: ['主债权及利息、违约金、损害赔偿金和实现抵押权的费用'],
  remark: ['最高额抵押', '部分抵押物已投保，保险受益人为抵押权人'],
  mortCollateralList: ({ random, subject }) =>
    ['数控加工中心', '立体仓库货架', '注塑机'].slice(0, random.int(1, 3)).map((collateralName) => ({
      collateralName,
      ownership: subject.name,
      collateralDescription: `${random.int(1, 12)}台，在用，状况良好，存放于公司厂区`,
      remark: '',
    })),
  mortAlterList: ({ random, daysLater }) =>
    random.chance(0.4)
      ? [{ alterDate: daysLater(90), alterContent: '被担保债权数额由 500 万元变更为 800 万元' }]
      : [],
}

const land: Fields = {
  landAddress: 'address',
  areaName: 'region',
  mortgageArea: ({ random }) => String(random.int(10, 900) / 100),
  mortgageAmt: 'amountInWan',
  mortgageLandUse: ['工业用地', '商务金融用地', '仓储用地'],
  regStartDate: 'date',
  regEndDate: 'dateOfEnd',
  landNo: 'number',
  landArea: ({ random }) => String(random.int(900, 1900) / 100),
  landOwnerCertNo: 'number',
  landUseCertNo: 'number',
  landMortgagorName: 'subject',
  landMortgagorNature: ['有限责任公司', '股份有限公司'],
  landMortgagee: ['杭州汀岚农村商业银行股份有限公司', '宁波澄砚银行股份有限公司余杭支行'],
  mortgageLandUseType: ['国有出让'],
  assessAmt: 'amountInWan',
}

const main = '杭州珩渡智能装备股份有限公司'

/** The company's mortgages in the words that both lists of them share. */
const machines = [
  {
    number: '余动抵登〔2024〕0317号',
    amount: '2400',
    from: '2024-03-19',
    to: '2027-03-18',
    name: '数控加工中心12台、激光切割机3台、龙门铣床2台',
    details: '共17台，在用，状况良好，存放于余杭区良禾街道望川路88号厂区',
  },
  {
    number: '余动抵登〔2022〕0856号',
    amount: '900',
    from: '2022-08-30',
    to: '2026-08-29',
    name: '立体仓库货架及堆垛机',
    details: '一套，在用，状况良好，存放于余杭区良禾街道望川路88号厂区',
  },
  {
    number: '余动抵登〔2020〕0142号',
    amount: '560',
    from: '2020-04-08',
    to: '2026-04-07',
    name: '六轴机械臂装配线',
    details: '两条，在用，存放于余杭区良禾街道望川路88号厂区',
  },
]
const bank = '杭州汀岚农村商业银行股份有限公司'

const plots = [
  {
    landAddress: '杭州市余杭区仓前街道余杭塘路北侧工业地块',
    areaName: '浙江省杭州市余杭区',
    mortgageArea: '4.2000',
    landArea: '4.2000',
    mortgageAmt: '6800',
    assessAmt: '9720',
    mortgageLandUse: '工业用地',
    regStartDate: '2023-11-08',
    regEndDate: '2028-11-07',
    publishDate: '2023-11-15',
    landMortgagee: bank,
  },
  {
    landAddress: '湖州市德清县雷甸镇白云南路东侧地块',
    areaName: '浙江省湖州市德清县',
    mortgageArea: '1.3350',
    landArea: '1.3350',
    mortgageAmt: '1000',
    assessAmt: '1380',
    mortgageLandUse: '工业用地',
    regStartDate: '2021-09-15',
    regEndDate: '2026-09-14',
    publishDate: '2021-09-23',
    landMortgagee: bank,
  },
]

/** Mortgages of movables as the registration has them. */
const registeredChattel: Dimension = {
  countedAs: 'riskMort',
  place: 'registration',
  forms: { fixedAssets_search: { place: 'group' }, assets_search: { place: 'filter' } },
  filter: { amount: 'mabGuarAmt', date: 'mabRegDate' },
  fields: {
    mabRegNo: 'number',
    mabRegDate: 'date',
    mabRegOrg: 'authority',
    mabStatus: stateOf,
    mabGuarAmt: (source) => debt(source).amount,
    mabGsDate: 'dateAfter',
    mabPawnName: ['数控加工中心', '立体仓库货架', '注塑机'],
    dyqrxx: (source) => {
      const { name, address } = debt(source).holder
      return {
        mabPerName: name,
        mabPerCerType: '营业执照',
        mabPerCerNo: hiddenCode(debt(source).holder),
        mabPerDom: address,
      }
    },
    bdbzzqxx: (source) => ({
      debtSDate: source.date,
      debtEDate: source.random.chance(0.9) ? dayAfter(source.date, 1095) : '',
      mabDebtType: source.random.pick(['买卖合同', '借款合同']),
      mabDebtAmt: `${debt(source).amount}万元`,
      mabDebtRange: '主债权及利息、违约金、损害赔偿金和实现抵押权的费用',
      mabDebtRmk: source.random.chance(0.5) ? '最高额抵押' : '',
    }),
    dywxxList: ({ random, subject }) =>
      ['数控加工中心', '立体仓库货架', '注塑机'].slice(0, random.int(1, 3)).map((mabPawnName) => ({
        mabPawnName,
        mabPawnOwner: subject.name,
        mabPawnDetails: `${random.int(1, 12)}台，在用，状况良好，存放于公司厂区`,
        mabPawnRmk: random.chance(0.3) ? '部分设备为进口' : '',
      })),
    bgxx: ({ daysLater, index }) =>
      index % 2
        ? {}
        : { mabAltDate: daysLater(90), mabAltDetails: '被担保债权数额由 500 万元变更为 800 万元' },
    zxxx: (source) =>
      isCancelled(source) ? { mabCanDate: source.daysLater(800), mabCanRes: '主债权消灭' } : {},
  },
  written: {
    [main]: machines.map(({ number, amount, from, to, name, details }) => ({
      mabRegNo: number,
      mabRegDate: from,
      mabRegOrg: '杭州市余杭区市场监督管理局',
      mabStatus: '有效',
      mabGuarAmt: amount,
      mabGsDate: from,
      mabPawnName: name,
      dyqrxx: {
        mabPerName: bank,
        mabPerCerType: '营业执照',
        mabPerCerNo: '9133****7K2P',
        mabPerDom: '浙江省杭州市余杭区望川路2号',
      },
      bdbzzqxx: {
        debtSDate: from,
        debtEDate: to,
        mabDebtType: '借款合同',
        mabDebtAmt: `${amount}万元`,
        mabDebtRange: '主债权及利息、违约金和实现抵押权的费用',
        mabDebtRmk: '',
      },
      dywxxList: [{ mabPawnName: name, mabPawnOwner: main, mabPawnDetails: details, mabPawnRmk: '' }],
      zxxx: {},
    })),
  },
}

const rights: [kind: string, name: string][] = [
  ['专利', '一种在线测温的伺服电机'],
  ['软件著作权', '设备远程运维平台软件V2.0'],
  ['商标', '第7类图形商标'],
]
const rightOf = ({ index }: RecordSource) => rights[index % rights.length]!

const rightsPledge: Fields = {
  iprCertificateNum: ({ date, random }) => `Y${date.slice(0, 4)}33000${random.digits(4)}`,
  iprName: (source) => rightOf(source)[1],
  pledgorName: 'subject',
  pledgeeName: ['杭州澄川银行余杭支行', '江南汀岸银行营业部'],
  pledgeRegPeriod: 'date',
  publicityDate: 'dateAfter',
  iprType: (source) => rightOf(source)[0],
  state: stateOf,
  bgxxList: ({ index, daysLater }) =>
    index % 2
      ? []
      : [
          {
            changeItem: '质权人名称',
            contentBefore: '杭州澄川银行余杭支行',
            contentAfter: '杭州澄川银行股份有限公司余杭支行',
            changeTime: daysLater(120),
          },
        ],
  cancelDate: (source) => (isCancelled(source) ? source.daysLater(700) : ''),
  cancelReason: (source) => (isCancelled(source) ? '主债权消灭' : ''),
}

/** What a company has pledged for its debts. */
export const mortgages: Dimensions = {
  riskMort: {
    fields: chattel,
    details: chattelDetails,
    written: {
      [main]: machines.map(({ number, amount, from, to, name, details }) => ({
        mortgageNo: number,
        collateralHolder: bank,
        collateralHolderId: noCompanyId,
        debtAmount: `${amount}万元`,
        froFrom: from,
        froTo: to,
        mortgageStatus: '有效',
        registrationDate: from,
        mortCollateralList: [
          { collateralName: name, ownership: main, collateralDescription: details, remark: '' },
        ],
      })),
    },
  },
  riskMortHistory: { fields: { ...chattel, mortgageStatus: ['注销'] }, details: chattelDetails },
  dcdyList: registeredChattel,

  landMortgagor: { fields: land, written: { [main]: plots } },
  landMortgagorHistory: { fields: land },
  tddyList: {
    countedAs: 'landMortgagor',
    place: 'group',
    forms: { assets_search: { place: 'filter' } },
    filter: { amount: 'mortgageAmt', date: 'regStartDate' },
    fields: { ...land, publishDate: 'dateAfter' },
    written: { [main]: plots },
  },

  zscqczList: { countedAs: 'stockImpawnHistory', place: 'registration', fields: rightsPledge },
}
