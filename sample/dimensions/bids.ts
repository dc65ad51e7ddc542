import { isCompany, type Company } from '../world/entities'
import type { Maker, RecordSource } from '../world/makers'
import { tradeOf } from '../world/industries'
import { Random } from '../world/random'
import { officeName, regionName, regionPath } from '../world/regions'
import { RecordList, type Dimensions, type Row } from './record-list'

const main = '杭州珩渡智能装备股份有限公司'

/** Kinds of announcements in the order in which they follow each other, and the company's part in them. */
const kinds = [
  { type: '中标公告', role: '中标方' },
  { type: '招标公告', role: '招标方' },
  { type: '中标候选人公示', role: '中标候选人' },
  { type: '中标公告', role: '中标方' },
]
const kindOf = (index: number) => kinds[index % kinds.length]!
const isWon = (index: number) => kindOf(index).type === '中标公告'

const publicBuyers = ['政府采购中心', '公共资源交易中心', '国有资产经营有限公司', '产业园区管理委员会']
const ownWorks = ['厂房屋面光伏工程', '员工食堂食材配送', '消防系统改造工程', '办公家具采购']
const agencies = ['浙江澄砚招标代理有限公司', '江苏汀岸工程咨询有限公司', '杭州栎川项目管理有限公司']

const inYuan = (amount: number) => amount.toLocaleString('en')

/** What a record's announcement is about; every field of the record reads it. */
function tender({ subject, index, region }: RecordSource) {
  const random = new Random(`${subject.name} tender ${index}`)
  const buys = kindOf(index).role === '招标方'
  const buyer = buys ? subject.name : officeName(region) + random.pick(publicBuyers)
  const [made = ''] = isCompany(subject) ? tradeOf(subject.industry).scope.split('；') : []
  // Not everything that companies do can be bought.
  const goods = /(制造|销售|生产|加工|设计|施工|装修|代理|服务|开发|治理|推广)$/.test(made)
    ? made
    : '咨询服务'
  const thing = buys ? random.pick(ownWorks) : `${goods.replace(/(制造|销售|生产)$/, '采购')}项目`
  const total = random.int(12, 900) * 10_000
  return { buyer, thing, total, price: Math.round(total * 0.94), number: `ZB${random.digits(8)}` }
}

const cell = (text: string) => `<td>${text}</td>`
const table = (rows: string[][]) =>
  `TBL_START_TAG<table>${rows.map((row) => `<tr>${row.map(cell).join('')}</tr>`).join('')}</table>TBL_END_TAG`

const terms = [
  '投标人须具有独立承担民事责任的能力，具有良好的商业信誉和健全的财务会计制度。',
  '本项目不接受联合体投标，不得转包或者分包。',
  '投标文件应当在截止时间之前上传至电子交易平台，逾期上传的不予受理。',
  '参加本次采购活动前三年内，在经营活动中没有重大违法记录。',
  '各有关当事人对结果有异议的，可以在公告期限届满之日起七个工作日内以书面形式提出质疑。',
]

/** The text as the source has it: markup, with marks of its own. */
const text: Maker = (source) => {
  const { index, date, random } = source
  if (index % 11 === 9) return '<p>请登录后查看公告详情</p>'
  const { thing, buyer, total, number } = tender(source)
  const isVeryLong = index % 9 === 4
  return [
    `<p><strong>${buyer}${thing}${kindOf(index).type}</strong></p>{_}`,
    `<p>项目编号：${number}</p>`,
    table([
      ['序号', '标项名称', '数量', '预算金额（元）', '简要规格描述'],
      ['1', thing, '1 批', inYuan(total), '详见采购文件第三章'],
    ]),
    ...Array.from({ length: isVeryLong ? 60 : 3 }, () => `<p>${random.pick(terms)}</p>`),
    index % 7 === 5 ? '<script>document.body.textContent = "公告里的脚本运行了"</script>' : '',
    `<br/><br/><p>${buyer}</p><p>${date}</p>`,
  ].join('')
}

const factory = {
  title: '合肥市轨道交通产业园机器人焊接工作站采购项目中标结果公告',
  tenderee: '合肥市轨道交通产业园管理有限公司',
  agency: '安徽汀岚招标代理有限公司',
  bidder: main,
  totalamountName: '8,600,000',
  znum: '8,246,000',
  provinceCn: '安徽省',
  gdate: '2026-02-11',
  content: [
    '<p>合肥市轨道交通产业园机器人焊接工作站采购项目（编号：HFGD-2026-007）评标工作已经结束，中标结果如下：</p>',
    table([
      ['标段', '中标人', '中标价（元）', '交付期'],
      ['一标段：转向架焊接工作站 4 套', main, '5,126,000', '合同签订后 120 天'],
      ['二标段：侧墙焊接工作站 2 套', main, '3,120,000', '合同签订后 150 天'],
    ]),
    '<p>公示期为三日。投标人对结果有异议的，应当在公示期内以书面形式提出。</p>',
    '<script>document.body.textContent = "公告里的脚本运行了"</script>',
    '<p><a href="javascript:alert(1)">合肥市轨道交通产业园管理有限公司</a><br/>2026年2月11日</p>',
  ].join(''),
}
const roof = {
  title: '珩渡智能装备三号厂房屋面分布式光伏工程招标公告',
  tenderee: main,
  agency: '杭州栎川项目管理有限公司',
  totalamountName: '3,450,000',
  provinceCn: '浙江省',
  gdate: '2026-01-20',
  content: [
    '<p>一、招标条件</p><p>本工程已经批准建设，资金来源为企业自筹，现对其施工进行公开招标。</p>',
    '<p>二、工程概况</p>',
    table([
      ['建设地点', '杭州市余杭区良禾街道望川路88号'],
      ['装机容量', '1.2 MWp'],
      ['计划工期', '90 日历天'],
    ]),
    '<p>三、投标截止时间：2026年2月10日9时30分</p>',
  ].join(''),
}

export const bids: Dimensions = {
  managementBidNotice: {
    fields: {
      title: (source) => {
        const { buyer, thing } = tender(source)
        return `${buyer}${thing}${kindOf(source.index).type}`
      },
      idStr: ({ index }) => `managementBidNotice-${index}`,
      roleType: ({ index }) => kindOf(index).role,
      tenderee: (source) => tender(source).buyer,
      type: ({ index }) => kindOf(index).type,
      provinceCn: ({ region }) => regionName(regionPath(region)[0]!),
      gdate: 'date',
    },
    details: {
      agency: agencies,
      bidder: ({ index, subject }) => (isWon(index) ? subject.name : ''),
      totalamountName: (source) => inYuan(tender(source).total),
      znum: (source) => (isWon(source.index) ? inYuan(tender(source).price) : ''),
      content: text,
    },
    written: { [main]: [factory, roof] },
  },
  /** Those that the company has won. */
  bid: {
    place: 'group',
    rowsKey: 'bidList',
    countRows: (company) => wonBy(company).length,
    rows: (company) =>
      wonBy(company).map((index): Row => {
        const record = noticesOf(company).record(`managementBidNotice-${index}`)!
        const { type, totalamountName, provinceCn, gdate, ...rest } = record
        return {
          ...rest,
          id: `bid-${index}`,
          bidnotice: type,
          region: provinceCn,
          totalamount: totalamountName,
          issuetime: gdate,
        }
      }),
  },
}

const noticesOf = (company: Company) =>
  new RecordList(bids.managementBidNotice!, company, 'managementBidNotice')

const wonBy = (company: Company) =>
  Array.from({ length: noticesOf(company).count }, (_, index) => index).filter(isWon)
