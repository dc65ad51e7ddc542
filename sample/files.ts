import { Hono } from 'hono'
import { articlePicture } from './articles'
import { toCreditors } from './dimensions/bankruptcy'
import { trademarkPicture } from './dimensions/trademarks'
import { pdfDocument } from './pdf'

const meeting = [
  '一、召开会议的基本情况',
  '会议召集人为公司董事会。本次会议采用现场投票与网络投票相结合的方式，在公司三楼会议室召开，具体时间以会议通知为准。',
  '登记在册的全体股东均有权出席，并可以书面形式委托代理人出席会议和参加表决。',
  '二、会议审议事项',
  '1. 关于修订公司章程的议案',
  '2. 关于年度日常关联交易预计的议案',
  '3. 关于使用闲置自有资金购买理财产品的议案',
  '上述议案已经公司董事会审议通过，第1项议案须经出席会议的股东所持表决权的三分之二以上通过。',
  '三、会议登记方法',
  '自然人股东持本人身份证登记；法人股东持营业执照复印件、法定代表人身份证明书和出席人身份证登记。异地股东可以信函方式登记，公司不接受电话登记。',
  '四、其他事项',
  '出席会议的股东食宿及交通费用自理。会议联系人为公司董事会办公室。',
]

const otherMatters = (title: string) => [
  '一、基本情况',
  `本次公告事项为${title.replace(/^.*：|^关于|的?公告$/g, '')}。公司已按照有关法律法规和公司章程履行了必要的审议程序。`,
  '二、对公司的影响',
  '上述事项不影响公司业务的独立性，对公司本年度财务状况和经营成果的影响以会计师事务所的审计结果为准。',
  '三、风险提示',
  '公司将根据后续进展及时履行信息披露义务，敬请广大投资者注意投资风险。',
]

const notice = (company: string, title: string, date: string) => [
  company,
  title,
  '本公司董事会及全体董事保证本公告内容不存在任何虚假记载、误导性陈述或者重大遗漏，并对其内容的真实性、准确性和完整性承担法律责任。',
  ...(title.includes('股东大会') ? meeting : otherMatters(title)),
  '特此公告。',
  `${company}董事会`,
  date,
]

const valuation = (agency: string, title: string, price: string) => [
  agency,
  title,
  '一、估价目的',
  '为人民法院确定财产处置参考价提供参考依据。',
  '二、估价依据和方法',
  '依据《最高人民法院关于人民法院确定财产处置参考价若干问题的规定》，结合现场勘查结果和同类财产近期成交价格，采用市场比较法和成本法进行估价。',
  '三、估价结果',
  `在价值时点，估价对象的市场价值为人民币${Number(price).toLocaleString('en-US')}元。`,
  '四、报告使用限制',
  '本报告自出具之日起一年内有效，仅供委托法院处置本次财产使用。',
  agency,
]

const bankruptcy = (court: string, company: string, date: string) => [
  court,
  '公告',
  `本院于${date}裁定受理${company}破产案件。`,
  ...toCreditors,
  '特此公告。',
  court,
  date,
]

/** A court's order against whoever doesn't pay. */
const limit = (get: (key: string) => string) => {
  const [company, person] = [get('company'), get('person')]
  const limited = person === company ? company : `${company}及其法定代表人、主要负责人${person}`
  return [
    get('court'),
    '限制消费令',
    get('number'),
    `${company}：`,
    `本院于${get('date')}立案执行申请执行人${get('applicant')}申请执行你（单位）一案，因你（单位）未按执行通知书指定的期间履行生效法律文书确定的给付义务，本院对你（单位）采取限制消费措施，限制${limited}不得实施以下高消费及非生活和工作必需的消费行为：`,
    '一、乘坐交通工具时，选择飞机、列车软卧、轮船二等以上舱位；',
    '二、在星级以上宾馆、酒店、夜总会、高尔夫球场等场所进行高消费；',
    '三、购买不动产或者新建、扩建、高档装修房屋；',
    '四、旅游、度假，子女就读高收费私立学校，支付高额保费购买保险理财产品。',
    '如因生活或者经营必需而进行前述消费活动的，应当向本院提出申请，获批准后方可进行。',
    get('court'),
    get('date'),
  ]
}

const main = '杭州珩渡智能装备股份有限公司'

/** Some addresses say whose document it is. */
function documentAt(address = '') {
  const about = new URLSearchParams(address.split('?')[1])
  const get = (key: string) => about.get(key) ?? ''
  if (get('kind') === 'valuation') return valuation(get('company'), get('title'), get('price'))
  if (get('kind') === 'bankruptcy') return bankruptcy(get('court'), get('company'), get('date'))
  if (get('kind') === 'limit') return limit(get)
  return notice(get('company') || main, get('title') || '关于召开临时股东大会的公告', get('date'))
}

const packageSize = 4_000_000

/** Documents of the sample backend, and a package that stands for the app's next version. */
export const files = new Hono()
  // The address in `fileUrl` is never fetched: the text of one notice stands for them all.
  .get('/api/file/downloadWebFile', (context) =>
    context.body(pdfDocument(documentAt(context.req.query('fileUrl'))), 200, {
      'Content-Type': 'application/pdf',
    }),
  )
  .get('/api/news/picture/:file', (context) => {
    const picture = articlePicture(context.req.param('file'))
    return picture ? context.body(picture, 200, { 'Content-Type': 'image/svg+xml' }) : context.notFound()
  })
  .get('/api/sample/trademark', ({ req, body }) =>
    body(String(trademarkPicture(req.query('word') ?? '')), 200, { 'Content-Type': 'image/svg+xml' }),
  )
  .get('/api/file/lanxi.apk', (context) =>
    context.body(new ArrayBuffer(packageSize), 200, {
      'Content-Type': 'application/vnd.android.package-archive',
      'Content-Length': String(packageSize),
    }),
  )
