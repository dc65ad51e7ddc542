import { brandOf } from '../world/brand'
import { isCompany, type Party } from '../world/entities'
import type { RecordSource } from '../world/makers'
import { dayAfter, Random } from '../world/random'
import { RecordList, type Dimensions, type Row } from './record-list'

const classes: [code: string, name: string, goods: string, group: string][] = [
  ['7', '机械设备', '机器人（机械）；伺服电机；装卸设备；电动输送机', '0742 机器人'],
  ['9', '科学仪器', '计算机软件（已录制）；传感器；工业遥控操作用电气设备', '0901 电子计算机及其外部设备'],
  ['35', '广告销售', '替他人推销；商业管理和组织咨询；市场营销', '3503 替他人推销'],
  ['42', '网站服务', '软件即服务（SaaS）；工业品外观设计；技术研究', '4220 计算机编程及相关服务'],
]

/** What a trademark protects, and how far its registration has come; every field of the record reads it. */
function mark({ subject, index, date }: RecordSource) {
  const random = new Random(`${subject.name} mark ${index}`)
  const [code, kind, goods, group] = random.pick(classes)
  const applied = dayAfter(date, -random.int(240, 420))
  const state = index < 2 ? '申请中' : random.pick(['已注册', '已注册', '已注册', '无效'])
  return { code, kind, goods, group, applied, state, isRegistered: state !== '申请中' }
}

const main = '杭州珩渡智能装备股份有限公司'
const logo = '/static/logo/ent-1.svg'

export const trademarks: Dimensions = {
  propertyTm: {
    fields: {
      tname: ({ subject, random }) =>
        brandOf(subject) + random.pick(['', '', '智造', '云', '精工', '优选', '图形']),
      picPath: ({ index }) =>
        ['', `/static/logo/ent-${(index % 12) + 1}.svg`, '/static/missing.png'][index % 5] ?? '',
      pstatus: (source) => mark(source).state,
      tnum: ({ random }) => random.digits(8),
      applicationDate: (source) => mark(source).applied,
      tmcatStr: (source) => `${mark(source).code}类 ${mark(source).kind}`,
      regDate: (source) => (mark(source).isRegistered ? source.date : ''),
    },
    details: {
      agent: ['杭州澄砚商标事务所有限公司', '浙江汀岚知识产权代理有限公司', ''],
      goods: (source) => mark(source).goods,
      group: (source) => mark(source).group,
    },
    written: {
      [main]: [
        {
          tname: '珩渡HENGDU',
          picPath: logo,
          pstatus: '申请中',
          tnum: '81204417',
          applicationDate: '2025-11-14',
          tmcatStr: '7类 机械设备',
          regDate: '',
        },
        {
          tname: '珩渡云控',
          picPath: '',
          pstatus: '申请中',
          tnum: '80763925',
          applicationDate: '2025-09-02',
          tmcatStr: '42类 网站服务',
          regDate: '',
        },
        {
          tname: '珩渡',
          picPath: logo,
          pstatus: '已注册',
          tnum: '77912806',
          applicationDate: '2024-04-18',
          tmcatStr: '7类 机械设备',
          regDate: '2025-03-07',
        },
      ],
    },
  },
}

/** One trademark as its own page shows it. */
export function trademarkRecord(subject: Party, id: string): Row | undefined {
  const record = new RecordList(trademarks.propertyTm!, subject, 'propertyTm').record(id)
  if (!record) return undefined
  const [code = '', kind = ''] = String(record.tmcatStr).split('类 ')
  const [groupCode = '', group = ''] = String(record.group).split(' ')
  const registered = String(record.regDate)
  return {
    IMGNAME: record.picPath,
    MARKNAME: record.tname,
    MARKCODEKEY: record.tnum,
    UNIONTYPECODE: code,
    UNIONTYPE: kind,
    STATUS: record.pstatus,
    MARKTYPE: '一般',
    MARKTYPE_NEW: '商品商标',
    TYPEDETAILDES: record.goods,
    TYPEDETAILCODE: groupCode,
    TYPEDETAIL: group,
    APPDATE: record.applicationDate,
    ZIPCODE: registered ? '商标注册公告（一）' : '',
    CHECKDATE: registered && dayAfter(registered, -90),
    REGDATE: registered,
    BEGINDATE: registered,
    ENDDATE: registered && dayAfter(registered, 3652),
    APPERSON: subject.name,
    ADDR: isCompany(subject) ? subject.address : '',
    AGENTNAME: record.agent,
  }
}
