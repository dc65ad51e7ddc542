import { isCompany } from '../world/entities'
import type { RecordSource } from '../world/makers'
import { dayAfter, Random, today } from '../world/random'
import { inventPersonName } from '../world/words'
import type { Dimensions } from './record-list'

/** What companies invent, by the first digits of their trade, with its class. */
const products: Record<string, [names: string[], group: string]> = {
  27: [['细胞培养罐', '药液分装机', '疫苗冻干设备'], 'C12M3/00'],
  38: [['锂离子电池', '电池模组', '储能柜', '极片涂布机'], 'H01M10/613'],
  39: [['晶圆传送装置', '封装基板', '芯片测试座'], 'H01L21/677'],
  65: [['数据采集终端', '边缘计算网关', '机房温控柜'], 'G06F16/245'],
  75: [['水质监测仪', '气体采样装置', '样品恒温箱'], 'G01N33/18'],
}
const machines: [names: string[], group: string] = [
  [
    '六轴机械臂',
    '伺服电机',
    '自动快换夹具',
    '料箱搬运机器人',
    '谐波减速器',
    '视觉分拣设备',
    '龙门式加工中心',
  ],
  'B25J9/16',
]
const parts = ['自锁机构', '液冷结构', '密封结构', '防撞装置', '减振底座']
const methods = ['在线测温方法、装置及存储介质', '故障诊断方法', '校准方法及系统', '振动抑制方法及系统']

const yearsOfModel = 3 * 365

/** What is patented, and how far that has come; every field of the record reads it. */
function patent({ subject, index, date, daysEarlier }: RecordSource) {
  const random = new Random(`${subject.name} patent ${index}`)
  const [names, group] = (isCompany(subject) && products[subject.industry.slice(0, 2)]) || machines
  const isMethod = random.chance(0.4)
  // A utility model protects a thing, never a method.
  const isModel = !isMethod && random.chance(0.7)
  const isGranted = isModel || random.chance(0.5)
  const hasEnded = isGranted && dayAfter(date, yearsOfModel) < today && random.chance(0.3)
  const applied = daysEarlier(isGranted && !isModel ? random.int(500, 1000) : random.int(150, 400))
  const kind = isModel ? 2 : 1
  const letter = isModel ? 'U' : isGranted ? 'B' : 'A'
  return {
    name: `一种${random.pick(names)}的${random.pick(isMethod ? methods : parts)}`,
    group,
    isMethod,
    type: isModel ? '实用新型' : '发明专利',
    state: hasEnded ? '专利权的终止' : isGranted ? '授权' : random.pick(['公布', '实质审查的生效']),
    applied,
    application: `CN${applied.slice(0, 4)}${kind}${random.digits(7)}.${random.int(0, 9)}`,
    publication: `CN${kind}${random.digits(8)}${letter}`,
  }
}

function inventors({ subject, random }: RecordSource) {
  const staff = isCompany(subject) ? subject.staff.map(({ person }) => person.name) : []
  const names = [...staff, inventPersonName(random), inventPersonName(random)]
  return random.take([...new Set(names)], random.int(1, 4)).join('；')
}

function summary(source: RecordSource) {
  const { name, type, isMethod } = patent(source)
  const opening = `本${type.replace('专利', '')}公开了${name}，`
  return isMethod
    ? `${opening}包括：采集设备的运行数据，根据预设模型计算偏差，当偏差超过阈值时调整控制参数，从而降低能耗并延长使用寿命。`
    : `${opening}包括机座和设于机座上的安装组件，安装组件与机座可拆卸连接。其结构紧凑，便于维护，在不停机的情况下即可更换易损件。`
}

export const patents: Dimensions = {
  propertyPatent: {
    fields: {
      patname: (source) => patent(source).name,
      ptype: (source) => patent(source).type,
      flzt: (source) => patent(source).state,
      sqh: (source) => patent(source).application,
      sqrq: (source) => patent(source).applied,
      gkggh: (source) => patent(source).publication,
      gkggr: 'date',
      fmr: inventors,
      sqr: 'subject',
      zldljg: ['杭州澄砚专利代理事务所（普通合伙）', '苏州汀岚知识产权代理有限公司'],
      dlr: 'person',
      flh: (source) => patent(source).group,
      dz: 'subjectAddress',
      zy: summary,
    },
  },
}
