import type { Dimensions } from './records'

export const patents: Dimensions = {
  propertyPatent: {
    fields: {
      patname: [
        '一种六轴机械臂的谐波减速装置',
        '伺服电机的在线测温方法、装置及存储介质',
        '一种带自锁功能的快换夹具',
        '用于料箱搬运的路径规划方法',
        '一种电池模组的液冷板',
      ],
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
