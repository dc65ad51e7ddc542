import { brandOf } from '../world/brand'
import type { RecordSource } from '../world/makers'
import type { Dimensions, Row } from './record-list'

const main = '杭州珩渡智能装备股份有限公司'

const programs = [
  '设备远程运维平台',
  '产线排程软件',
  '仓储管理系统',
  '质量追溯系统',
  '能耗监测软件',
  '客户服务小程序软件',
  '数据采集网关软件',
]
const version = ({ index }: RecordSource) => `V${1 + (index % 3)}.0`
const before =
  (days: number) =>
  ({ daysEarlier }: RecordSource) =>
    daysEarlier(days)

const software: Row[] = [
  {
    sname: '珩渡机器人离线编程与仿真软件V3.2',
    shortname: '珩渡仿真',
    vnum: 'V3.2',
    snum: '2025SR1180432',
    rdate: '2025-07-11',
    cdate: '2025-04-28',
    pdate: '2025-05-06',
  },
  {
    sname: '珩渡焊缝跟踪控制软件V1.0',
    shortname: '',
    vnum: 'V1.0',
    snum: '2024SR0391756',
    rdate: '2024-03-13',
    cdate: '2023-12-20',
    pdate: '',
  },
]

export const copyrights: Dimensions = {
  propertyCopyrightSoftware: {
    fields: {
      sname: (source) =>
        `${brandOf(source.subject)}${programs[source.index % programs.length]}${version(source)}`,
      shortname: ({ subject, index }) => (index % 2 ? '' : `${brandOf(subject)}软件`),
      vnum: version,
      snum: ({ date, random }) => `${date.slice(0, 4)}SR${random.digits(7)}`,
      rdate: 'date',
      cdate: before(120),
      pdate: before(90),
    },
    written: { [main]: software },
  },
  propertyCopyright: {
    fields: {
      wname: ({ subject, random }) =>
        `${brandOf(subject)}${random.pick(['吉祥物形象', '产品手册', '宣传片', '包装图案', '展厅设计图'])}`,
      wtype: ['美术作品', '文字作品', '视听作品', '工程设计图'],
      wnum: ({ date, random }) => `浙作登字-${date.slice(0, 4)}-F-${random.digits(8)}`,
      fdate: before(200),
      cdate: before(260),
      rdate: 'date',
    },
    written: {
      [main]: [
        {
          wname: '机械臂吉祥物“小渡”',
          wtype: '美术作品',
          wnum: '浙作登字-2023-F-00041127',
          fdate: '2023-03-01',
          cdate: '2022-11-18',
          rdate: '2023-05-22',
        },
      ],
    },
  },
}
