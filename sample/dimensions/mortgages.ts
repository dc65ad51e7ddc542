import { isCompany, noCompanyId, type Company } from '../world/entities'
import { companyTypes } from '../world/kinds'
import { drawWorth, type RecordSource } from '../world/makers'
import { Random } from '../world/random'
import { RecordList, type Dimension, type Dimensions, type Fields, type Row } from './record-list'

const bank = '杭州汀岚农村商业银行股份有限公司'

const chattel: Fields = {
  mortgageNo: 'number',
  mortgagor: 'subject',
  mortgagorId: 'subjectId',
  collateralHolder: () => bank,
  collateralHolderId: () => noCompanyId,
  debtAmount: ({ random, subject }) => `${drawWorth(random, subject)}万元`,
  froFrom: 'date',
  froTo: 'dateOfEnd',
  mortgageStatus: () => '有效',
  registrationDate: 'dateAfter',
}

const chattelDetails: Fields = {
  regorgName: 'authority',
  address: () => '浙江省杭州市余杭区望川路2号',
  blictype: () => '营业执照',
  blicnoBlock: () => '9133****7K2P',
  debtType: () => '借款合同',
  debtCoverage: ['主债权及利息、违约金、损害赔偿金和实现抵押权的费用'],
  remark: ['最高额抵押', '部分抵押物已投保，保险受益人为抵押权人'],
  mortCollateralList: ({ random, subject }) =>
    ['办公设备', '运输车辆', '叉车'].slice(0, random.int(1, 3)).map((collateralName) => ({
      collateralName,
      ownership: subject.name,
      collateralDescription: `${random.int(1, 12)}台，在用，状况良好，存放于公司厂区`,
      remark: '',
    })),
  mortAlterList: ({ random, daysLater }) =>
    random.chance(0.4) ? [{ alterDate: daysLater(90), alterContent: '债务人履行债务的期限延长一年' }] : [],
}

const plotWorth = ({ subject, index }: RecordSource) =>
  drawWorth(new Random(`${subject.name} plot ${index}`), subject)

const land: Fields = {
  landAddress: 'address',
  areaName: 'region',
  mortgageArea: ({ random }) => String(random.int(10, 900) / 100),
  mortgageAmt: (source) => String(Math.ceil(plotWorth(source) * 0.7)),
  mortgageLandUse: ['工业用地', '商务金融用地', '仓储用地'],
  regStartDate: 'date',
  regEndDate: 'dateOfEnd',
  publishDate: 'dateAfter',
  landNo: 'number',
  landArea: ({ random }) => String(random.int(900, 1900) / 100),
  landOwnerCertNo: 'number',
  landUseCertNo: 'number',
  landMortgagorName: 'subject',
  landMortgagorNature: ({ subject }) => (isCompany(subject) ? companyTypes[subject.type].short : ''),
  landMortgagee: [bank, '宁波澄砚银行股份有限公司余杭支行'],
  mortgageLandUseType: ['国有出让'],
  assessAmt: (source) => String(plotWorth(source)),
}

const main = '杭州珩渡智能装备股份有限公司'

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

const landMortgagor: Dimension = { fields: land, written: { [main]: plots } }

/** The same mortgages of movables as the registration has them. */
function registeredChattel(company: Company): Row[] {
  const records = new RecordList(mortgages.riskMort!, company, 'riskMort')
  return records.page().map(({ id }) => {
    const record = records.record(String(id))!
    const [change] = record.mortAlterList as Row[]
    const pledged = (record.mortCollateralList as Row[]).map((one) => ({
      mabPawnName: one.collateralName,
      mabPawnOwner: one.ownership,
      mabPawnDetails: one.collateralDescription,
      mabPawnRmk: one.remark,
    }))
    return {
      mabRegNo: record.mortgageNo,
      mabRegDate: record.froFrom,
      mabRegOrg: record.regorgName,
      mabStatus: record.mortgageStatus,
      mabGuarAmt: String(parseFloat(String(record.debtAmount))),
      mabGsDate: record.registrationDate,
      mabPawnName: pledged[0]!.mabPawnName,
      dyqrxx: {
        mabPerName: record.collateralHolder,
        mabPerCerType: record.blictype,
        mabPerCerNo: record.blicnoBlock,
        mabPerDom: record.address,
      },
      bdbzzqxx: {
        debtSDate: record.froFrom,
        debtEDate: record.froTo,
        mabDebtType: record.debtType,
        mabDebtAmt: record.debtAmount,
        mabDebtRange: record.debtCoverage,
        mabDebtRmk: record.remark,
      },
      dywxxList: pledged,
      bgxx: change ? { mabAltDate: change.alterDate, mabAltDetails: change.alterContent } : {},
    }
  })
}

const rights: [kind: string, name: string][] = [
  ['专利', '一种在线测温的伺服电机'],
  ['软件著作权', '设备远程运维平台软件V2.0'],
  ['商标', '第7类图形商标'],
]
const isCancelled = ({ index }: RecordSource) => index % 3 === 2
const rightOf = ({ index }: RecordSource) => rights[index % rights.length]!

const rightsPledge: Fields = {
  iprCertificateNum: ({ date, random }) => `Y${date.slice(0, 4)}33000${random.digits(4)}`,
  iprName: (source) => rightOf(source)[1],
  pledgorName: 'subject',
  pledgeeName: ['杭州澄川银行余杭支行', '江南汀岸银行营业部'],
  pledgeRegPeriod: 'date',
  publicityDate: 'dateAfter',
  iprType: (source) => rightOf(source)[0],
  state: (source) => (isCancelled(source) ? '注销' : '有效'),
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
        debtAmount: `${amount}万元`,
        froFrom: from,
        froTo: to,
        registrationDate: from,
        mortCollateralList: [
          { collateralName: name, ownership: main, collateralDescription: details, remark: '' },
        ],
      })),
    },
  },
  riskMortHistory: { fields: { ...chattel, mortgageStatus: () => '注销' }, details: chattelDetails },
  dcdyList: {
    place: 'registration',
    forms: { fixedAssets_search: { place: 'group' }, assets_search: { place: 'filter' } },
    filter: { amount: 'mabGuarAmt', date: 'mabRegDate' },
    rows: registeredChattel,
  },

  landMortgagor,
  landMortgagorHistory: { fields: land },
  tddyList: {
    ...landMortgagor,
    countedAs: 'landMortgagor',
    place: 'group',
    forms: { assets_search: { place: 'filter' } },
    filter: { amount: 'mortgageAmt', date: 'regStartDate' },
  },

  zscqczList: { countedAs: 'stockImpawnHistory', place: 'registration', fields: rightsPledge },
}
