import type { Maker, RecordSource } from '../world/makers'
import { dayAfter, today } from '../world/random'
import { fullRegionName, officeName } from '../world/regions'
import type { Dimension, Dimensions, Fields, Row } from './record-list'

const main = '杭州珩渡智能装备股份有限公司'

const years = 5
const end = ({ date }: RecordSource) => dayAfter(date, years * 365)
const state: Maker = (source) => (end(source) < today ? '已过期' : '有效')
const office =
  (name: string): Maker =>
  ({ home }) =>
    `${officeName(home)}${name}`

const decisions: Row[] = [
  {
    liccode: '杭环余许〔2025〕118号',
    licname: '建设项目环境影响评价文件审批意见',
    wno: '杭环余许〔2025〕118号',
    wname: '',
    liccontent:
      '同意年产2000台工业机器人技术改造项目按照环境影响报告表所列的性质、规模、地点和环境保护措施建设。',
    licanth: '杭州市生态环境局余杭分局',
    valform: '2025-08-06',
    valto: '2030-08-05',
    decdate: '2025-08-06',
    lictype: '核准',
  },
  {
    liccode: '余住建许〔2023〕0452号',
    licname: '建筑工程施工许可证',
    wno: '330110202306120452',
    wname: '建筑工程施工许可证',
    liccontent: '三号厂房扩建工程，建筑面积18,600平方米',
    licanth: '杭州市余杭区住房和城乡建设局',
    valform: '2023-06-12',
    valto: '',
    decdate: '2023-06-12',
    lictype: '普通',
  },
]

const permits = [
  {
    decision: '道路运输经营许可决定书',
    licence: '道路运输经营许可证',
    office: '交通运输局',
    content: '道路普通货物运输；货物专用运输（集装箱）',
  },
  {
    decision: '准予行政许可决定书',
    licence: '城镇污水排入排水管网许可证',
    office: '水利局',
    content: '准予向城镇排水设施排放污水，日排水量不超过60立方米',
  },
  {
    decision: '准予行政许可决定书',
    licence: '特种设备使用登记证',
    office: '市场监督管理局',
    content: '桥式起重机2台、叉车4辆、储气罐1只',
  },
]
const permitOf = ({ index }: RecordSource) => permits[index % permits.length]!

/** One in nine lists machine by machine what it allows. */
function permitted(source: RecordSource) {
  if (source.index % 9 !== 5) return permitOf(source).content
  const machines = Array.from({ length: 40 }, () => `桥式起重机（设备代码4110${source.random.digits(8)}）`)
  return machines.join('；')
}

/** What any company may need, each with its scope. */
const certificates = [
  ['食品经营许可证', '单位食堂：热食类食品制售'],
  ['特种设备使用登记证', '起重机械'],
  ['检验检测机构资质认定证书', '产品出厂检验'],
]
const certificateOf = ({ index }: RecordSource) => certificates[index % 3]!

const business: Dimension = {
  place: 'registration',
  fields: {
    licenceName: (source) => certificateOf(source)[0],
    licenceNumber: 'number',
    state,
    fromDate: 'date',
    toDate: end,
    department: 'authority',
    type: ['普通', '特许', '核准'],
    scope: (source) => certificateOf(source)[1],
  },
}

/** What the lists of environmental and food licences share. */
const licence: Fields = {
  companyName: 'subject',
  licenceNo: 'number',
  issueDate: 'date',
  expiryDate: end,
  licenceState: state,
  licenceNature: ['正本', '首次申请', '延续'],
  registeredAddress: 'subjectAddress',
}

/** What authorities allow a company to do. */
export const licences: Dimensions = {
  companyCertificate: {
    fields: {
      liccode: ({ date, random }) => `许准字〔${date.slice(0, 4)}〕第${random.int(10, 9900)}号`,
      licname: (source) => permitOf(source).decision,
      liccontent: permitted,
      licanth: (source) => office(permitOf(source).office)(source, ''),
      valform: 'date',
      valto: end,
      wno: 'number',
      wname: (source) => permitOf(source).licence,
      decdate: 'date',
      lictype: ['普通', '核准', '登记'],
    },
    written: { [main]: decisions },
  },

  xzxkList: { ...business, countedAs: 'xzxk' },
  zzgsxzxkList: { ...business, countedAs: 'zzgsxzxk' },

  companyLicenceList: {
    countedAs: 'companyLicence',
    place: 'group',
    fields: {
      licenceType: () => '排污许可证',
      ...licence,
      publishDate: 'date',
      licenceOrg: office('生态环境局'),
      licenceContent: ['废气：颗粒物、挥发性有机物；废水：化学需氧量、氨氮', '废气：二氧化硫、氮氧化物'],
    },
    written: {
      [main]: [
        {
          licenceType: '排污许可证',
          licenceNo: '91330100MA0X7R2K4L001V',
          issueDate: '2023-09-15',
          expiryDate: '2028-09-14',
          publishDate: '2023-09-15',
          licenceOrg: '杭州市生态环境局余杭分局',
          licenceState: '有效',
          licenceNature: '重新申请',
          licenceContent: '废气：颗粒物、二甲苯、非甲烷总烃；废水：化学需氧量、氨氮、石油类',
        },
      ],
    },
  },
  spxzxkList: {
    countedAs: 'spxzxk',
    place: 'group',
    fields: {
      licenceType: () => '食品经营许可证',
      ...licence,
      licenceOrg: 'authority',
      lifeAddress: 'subjectAddress',
      operationType: ['单位食堂', '餐饮服务经营者', '食品销售经营者'],
      dailySuperviseOrg: office('市场监督管理局良禾所'),
      dailySupervisePerson: 'person',
      jurisdiction: office(''),
      areaName: ({ home }) => fullRegionName(home),
      operationContent: ['热食类食品制售；冷食类食品制售', '预包装食品销售（含冷藏冷冻食品）', '糕点；饮料'],
      licenceContent: ['准予从事许可范围内的食品经营活动'],
    },
  },
}
