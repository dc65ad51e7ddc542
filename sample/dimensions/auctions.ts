import type { RecordSource } from '../world/makers'
import { dayAfter, Random } from '../world/random'
import { fullRegionName } from '../world/regions'
import { inventAddress } from '../world/words'
import type { Dimensions } from './record-list'

/** What courts sell, and what it is worth at least and at most, in 万元. */
const goods = [
  { category: '工业用房', name: '工业房地产及附属设施', certificate: '有不动产权证书', from: 600, to: 4200 },
  { category: '商业用房', name: '商铺', certificate: '有不动产权证书', from: 80, to: 900 },
  {
    category: '机动车',
    name: '小型普通客车一辆',
    certificate: '有机动车登记证书，无行驶证',
    from: 4,
    to: 30,
  },
  { category: '机器设备', name: '办公设备一批', certificate: '', from: 20, to: 300 },
]

const conditions = [
  '标的物以实物现状为准，法院不承担瑕疵担保责任。',
  '有意竞买者请在规定时间内参加看样；未看样的竞买人视为对标的物现状的确认。',
  '过户所涉税费由买卖双方按照法律规定各自承担，水、电、物业等欠费由买受人自行了解。',
  '竞买人应当具备完全民事行为能力，竞买前须缴纳保证金。',
  '拍卖成交后，买受人应当在七日内将余款缴入法院指定账户，逾期未付的保证金不予退还。',
]

/** What is sold, and how that went; every field of the record reads it. */
function sale({ subject, index, region, date }: RecordSource) {
  const random = new Random(`${subject.name} auction ${index}`)
  const { category, name, certificate, from, to } = random.pick(goods)
  const place = fullRegionName(region) + inventAddress(random)
  const worth = random.int(from, to) * 10_000 + random.int(0, 1) * 0.5
  const start = Math.round(worth * 0.7)
  const isSold = random.chance(0.6)
  return {
    category,
    certificate,
    name: category.endsWith('房') ? place + name : `${subject.name}名下${name}`,
    worth,
    start,
    price: isSold ? start + random.int(0, 20) * 1000 : undefined,
    end: dayAfter(date, 1),
  }
}

export const auctions: Dimensions = {
  justiceAuction: {
    fields: {
      title: (source) => `${source.index % 3 === 1 ? '【第二次拍卖】' : ''}${sale(source).name}`,
      startPrice: (source) => sale(source).start,
      estPrice: (source) => sale(source).worth,
      aucdate: (source) => `${source.date} 10:00:00 至 ${sale(source).end} 10:00:00`,
      courtname: 'court',
      category: (source) => sale(source).category,
      result: (source) => (sale(source).price ? '已成交' : '流拍'),
      transPrice: (source) => sale(source).price ?? '',
      transDate: (source) => (sale(source).price ? sale(source).end : ''),
      certificate: (source) => sale(source).certificate,
      restriction: [
        '有抵押，有查封；法院裁定后可以办理过户',
        '有租赁，租期至2028年12月31日',
        '标的物以现状为准，瑕疵不予担保',
      ],
      content: (source) => {
        const isVeryLong = source.index % 4 === 1
        const terms = Array.from({ length: isVeryLong ? 8 : 1 }, () => conditions.join('')).join('\n')
        return `拍卖标的：${sale(source).name}。\n${terms}`
      },
    },
  },
}
