import type { Dimensions } from './record-list'

const machines = [
  '六轴机械臂',
  '伺服电机',
  '自动快换夹具',
  '料箱搬运机器人',
  '电池模组生产线',
  '谐波减速器',
  '视觉分拣设备',
  '龙门式加工中心',
]
const features = [
  '在线测温方法、装置及存储介质',
  '自锁机构',
  '路径规划方法',
  '液冷板',
  '振动抑制方法及系统',
  '密封结构',
  '故障诊断方法',
  '防撞装置',
]

export const patents: Dimensions = {
  propertyPatent: {
    fields: {
      patname: ({ random }) => `一种${random.pick(machines)}的${random.pick(features)}`,
      ptype: ['发明专利', '实用新型'],
      flzt: ['授权', '实质审查的生效', '公布', '专利权的终止'],
      sqh: ({ date, random }) => `CN${Number(date.slice(0, 4)) - 1}1${random.digits(7)}.${random.int(0, 9)}`,
      sqrq: 'dateBefore',
      gkggh: ({ random }) => `CN1${random.digits(8)}${random.pick(['A', 'B', 'U'])}`,
      gkggr: 'date',
      fmr: ({ random }) =>
        random.take(['岑砚舟', '陆望津', '顾听澜', '余晚晴', '盛北辰'], random.int(1, 4)).join('；'),
      sqr: 'subject',
      zldljg: ['杭州澄砚专利代理事务所（普通合伙）', '苏州汀岚知识产权代理有限公司'],
      dlr: 'person',
      flh: ['B25J9/16', 'H02K11/25', 'B65G1/04', 'H01M10/613'],
      dz: 'address',
      zy: [
        '本发明公开了一种装置，包括机座、驱动电机和减速机构，所述减速机构的输出端设有在线检测单元。本发明结构紧凑，便于维护，能在不停机的情况下判断磨损程度。',
        '本申请提供一种方法：采集设备的运行数据，根据预设模型计算偏差，当偏差超过阈值时调整控制参数，从而降低能耗并延长使用寿命。',
      ],
    },
  },
}
