import { isCompany, type Company } from '../world/entities'
import { tradeOf } from '../world/industries'
import type { RecordSource } from '../world/makers'
import { Random } from '../world/random'
import { fullRegionName } from '../world/regions'
import { inventAddress } from '../world/words'
import type { Dimensions } from './record-list'
import { inWan } from './registration'

interface Change {
  item: string
  /** What was registered so many changes ago; today's is 0. */
  was: (company: Company, age: number, source: RecordSource) => string
}

const given = [
  '机械设备租赁',
  '包装材料及制品销售',
  '普通货物仓储服务',
  '会议及展览服务',
  '货物进出口；技术进出口',
]

/** What a change brought is marked. */
function scopeOf({ industry }: Company, age: number) {
  const marked = age ? `；<font class='fc-text'>${given[age % given.length]}</font>` : ''
  return `一般项目：${tradeOf(industry).scope}${marked}（除依法须经批准的项目外，凭营业执照依法自主开展经营活动）。`
}

/** Companies grow. */
const capitalOf = ({ capital, currency }: Company, age: number) =>
  inWan(capital && age ? Number((capital * 0.8 ** age).toPrecision(2)) : capital, currency)

const addressOf = ({ name, region, address }: Company, age: number) =>
  age ? fullRegionName(region) + inventAddress(new Random(`${name} address ${age}`)) : address

/** The registry doubles some brackets. */
function holderOf(_: Company, age: number, source: RecordSource) {
  const holder = source.party(`holder${age}`)
  const paper = isCompany(holder) ? '营业执照' : '居民身份证'
  return `姓名: <<font class='fc-text'>${holder.name}</font>; 证件类型: ${paper}; 出资比例: 4%`
}

const changes: Change[] = [
  { item: '经营范围变更', was: scopeOf },
  { item: '注册资本变更', was: capitalOf },
  { item: '投资人变更', was: holderOf },
  { item: '住所变更', was: addressOf },
]

const changeOf = ({ index }: RecordSource) => changes[index % changes.length]!

const textOf = (source: RecordSource, earlier: 0 | 1) =>
  isCompany(source.subject)
    ? changeOf(source).was(source.subject, Math.floor(source.index / changes.length) + earlier, source)
    : ''
const before = (source: RecordSource) => textOf(source, 1).replace(/<+[^>]+>/g, '')
const after = (source: RecordSource) => textOf(source, 0)

/** What a company changed in its registration. */
export const registrationChanges: Dimensions = {
  companyIndustryCommerceChange: {
    forms: { basicInfo: { place: 'registration', rowsKey: 'bgxxList' } },
    fields: {
      altItem: (source) => changeOf(source).item,
      altItemCodeCn: (source) => changeOf(source).item,
      altDate: 'date',
      altBe: before,
      altAf: after,
      altBeClean: (source) => (source.index % 2 ? '' : before(source)),
      altAfClean: (source) => (source.index % 2 ? '' : after(source)),
    },
  },
}
