import { makers, type RecordSource } from '../world/makers'
import type { Dimensions } from './record-list'

interface Change {
  item: string
  before: (source: RecordSource) => string
  after: (source: RecordSource) => string
}

const scopes = [
  '一般项目：智能机器人的研发；工业自动控制系统装置制造；通用设备制造；机械设备销售；软件开发；技术服务、技术开发、技术咨询、技术交流、技术转让、技术推广（除依法须经批准的项目外，凭营业执照依法自主开展经营活动）。',
  "一般项目：智能机器人的研发；工业自动控制系统装置制造；<font class='fc-text'>物料搬运装备制造；物料搬运装备销售；</font>通用设备制造；机械设备销售；软件开发；技术服务、技术开发、技术咨询、技术交流、技术转让、技术推广（除依法须经批准的项目外，凭营业执照依法自主开展经营活动）。许可项目：货物进出口；技术进出口。",
]

const changes: Change[] = [
  { item: '经营范围变更', before: () => scopes[0]!, after: () => scopes[1]! },
  {
    item: '注册资本变更',
    before: ({ random }) => `${random.int(2, 9) * 100}万元`,
    after: ({ random }) => `${random.int(10, 99) * 100}万元`,
  },
  {
    item: '投资人变更',
    before: (source) => `姓名: ${source.party('first').name}; 证件类型: 居民身份证; 出资比例: 40%`,
    after: (source) => `姓名: ${source.party('second').name}; 证件类型: 居民身份证; 出资比例: 40% <<新增>>`,
  },
  {
    item: '住所变更',
    before: (source) => String(makers.address(source)),
    after: (source) => String(makers.address(source)),
  },
]

const changeOf = ({ index }: RecordSource) => changes[index % changes.length]!

/** What a company changed in its registration. */
export const registrationChanges: Dimensions = {
  companyIndustryCommerceChange: {
    forms: { basicInfo: { place: 'registration', rowsKey: 'bgxxList' } },
    fields: {
      altItem: (source) => changeOf(source).item,
      altItemCodeCn: (source) => changeOf(source).item,
      altDate: 'date',
      altBe: (source) => changeOf(source).before(source),
      altAf: (source) => changeOf(source).after(source),
      altBeClean: (source) => (source.index % 2 ? '' : changeOf(source).before(source)),
      altAfClean: (source) => (source.index % 2 ? '' : changeOf(source).after(source)),
    },
  },
}
