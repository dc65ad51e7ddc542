import { html } from 'hono/html'
import { brandOf } from '../world/brand'
import { isCompany, lastDayOf, type Party } from '../world/entities'
import type { RecordSource } from '../world/makers'
import { dayAfter, Random, today } from '../world/random'
import { RecordList, type Dimensions, type Row } from './record-list'

const classes: [code: string, name: string, goods: string, group: string][] = [
  ['7', '机械设备', '机器人（机械）；伺服电机；装卸设备；电动输送机', '0742 机器人'],
  ['9', '科学仪器', '计算机软件（已录制）；传感器；工业遥控操作用电气设备', '0901 电子计算机及其外部设备'],
  ['35', '广告销售', '替他人推销；商业管理和组织咨询；市场营销', '3503 替他人推销'],
  ['42', '网站服务', '软件即服务（SaaS）；工业品外观设计；技术研究', '4220 计算机编程及相关服务'],
]

/** A trademark and how far its registration has come; every field of the record reads it. */
function mark({ subject, index, date }: RecordSource) {
  const random = new Random(`${subject.name} mark ${index}`)
  const [code, kind] = random.pick(classes)
  const word = brandOf(subject) + random.pick(['', '', '智造', '云', '精工', '优选'])
  const wait = random.int(240, 420)
  const earlier = dayAfter(date, -wait)
  // The record's day is that of the application or of the registration.
  const isApplication = random.chance(0.5) || (isCompany(subject) && earlier < subject.founded)
  const applied = isApplication ? date : earlier
  const registered = dayAfter(applied, wait)
  const isRegistered = registered <= lastDayOf(subject)
  const isVoid = lastDayOf(subject) < today || (isRegistered && random.chance(0.25))
  return {
    word,
    category: `${code}类 ${kind}`,
    applied,
    state: isVoid ? '无效' : isRegistered ? '已注册' : '申请中',
    registered: isRegistered ? registered : '',
  }
}

const pictureOf = (word: string) => `/api/sample/trademark?word=${encodeURIComponent(word)}`

/** A coloured tile with the word of the mark, two signs to a line. */
export function trademarkPicture(word: string) {
  const lines = word.match(/[A-Z]+|.{1,2}/g) ?? []
  return html`<svg
    xmlns="http://www.w3.org/2000/svg"
    viewBox="0 0 120 120"
    font-family="'PingFang SC','Noto Sans SC','Noto Sans CJK SC',sans-serif"
    font-weight="600"
    text-anchor="middle"
    fill="#fff"
  >
    <rect width="120" height="120" fill="hsl(${new Random(word).int(0, 359)} 45% 38%)" />
    ${lines.map((line, index) => html`<text x="60" y="${76 + 46 * (index - (lines.length - 1) / 2)}" font-size="${Math.min(44, 150 / line.length)}">${line}</text>`)}
  </svg>`
}

const main = '杭州珩渡智能装备股份有限公司'

export const trademarks: Dimensions = {
  propertyTm: {
    fields: {
      tname: (source) => mark(source).word,
      picPath: (source) => pictureOf(mark(source).word),
      pstatus: (source) => mark(source).state,
      tnum: ({ random }) => random.digits(8),
      applicationDate: (source) => mark(source).applied,
      tmcatStr: (source) => mark(source).category,
      regDate: (source) => mark(source).registered,
    },
    details: {
      agent: ['杭州澄砚商标事务所有限公司', '浙江汀岚知识产权代理有限公司', ''],
    },
    written: {
      [main]: [
        {
          tname: '珩渡HENGDU',
          pstatus: '申请中',
          tnum: '81204417',
          applicationDate: '2025-11-14',
          tmcatStr: '7类 机械设备',
          regDate: '',
        },
        {
          tname: '珩渡云控',
          pstatus: '申请中',
          tnum: '80763925',
          applicationDate: '2025-09-02',
          tmcatStr: '42类 网站服务',
          regDate: '',
        },
        {
          tname: '珩渡',
          pstatus: '已注册',
          tnum: '77912806',
          applicationDate: '2024-04-18',
          tmcatStr: '7类 机械设备',
          regDate: '2025-03-07',
        },
      ].map((row) => ({ ...row, picPath: pictureOf(row.tname) })),
    },
  },
}

/** One trademark as its own page shows it. */
export function trademarkRecord(subject: Party, id: string): Row | undefined {
  const record = new RecordList(trademarks.propertyTm!, subject, 'propertyTm').record(id)
  if (!record) return undefined
  const [code = '', kind = ''] = String(record.tmcatStr).split('类 ')
  const [, , goods, group = ''] = classes.find(([known]) => known === code) ?? []
  const [groupCode, groupName] = group.split(' ')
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
    TYPEDETAILDES: goods,
    TYPEDETAILCODE: groupCode,
    TYPEDETAIL: groupName,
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
