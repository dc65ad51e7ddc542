import { calls } from '../../src/api'
import { tooBroadCode, type CompanySearchReply, type SearchCondition } from '../../src/api/search'
import {
  findCompanies,
  isTooBroad,
  markedName,
  narrowed,
  searchRow,
  statusCode,
  wordsOf,
} from '../company-search'
import { handlers, refuse, topLevel, type Answer, type Context } from '../handlers'
import { createOrder } from '../orders'
import { pageOf } from '../paging'
import { companies } from '../world'
import type { Company } from '../world/entities'
import { statuses } from '../world/kinds'
import { fullRegionName, regionName, regionPath } from '../world/regions'

/**
 * Searches that end in an unusual way, so that each such screen can be reached by typing.
 *
 * | text | answer |
 * | --- | --- |
 * | 公司, 企业, 集团 … | the words are too broad |
 * | 搜索需要登录 | guests are led to the login |
 * | 游客搜索用完 | a guest's searches of today are used up: the login |
 * | 今日搜索用完 | today's searches are used up: a notice |
 */
function unusualAnswer(text: string, { account }: Context): Answer | undefined {
  if (isTooBroad(text)) return refuse('您的搜索词太宽泛，建议更换一下搜索词', tooBroadCode)
  if (text === '搜索需要登录' && !account) return refuse('-12')
  if (text === '游客搜索用完' && !account) return topLevel({ data: { state: 'limit:tourist' } })
  if (text === '今日搜索用完') return topLevel({ data: { state: 'limit:auth:search' } })
  return undefined
}

function parseCondition(text: string): Partial<SearchCondition> {
  try {
    return JSON.parse(text) as SearchCondition
  } catch {
    return {}
  }
}

const isHot = ({ status, honours, traits }: Company) =>
  status === '在营' && honours.length + traits.length > 2

/** "换一批": each visitor sees one batch after the other, from the first on. */
const hotCompanies = [
  ...companies.filter(
    ({ name }) => name === '杭州珩渡智能装备股份有限公司' || name === '栎汀生物科技（苏州）有限公司',
  ),
  ...companies.slice(1).filter(isHot),
]
const batchSize = 6
const seenBatches = new Map<string, number>()

function nextBatch(visitor: string) {
  const batch = seenBatches.get(visitor) ?? 0
  seenBatches.set(visitor, batch + 1)
  return pageOf(hotCompanies, (batch % Math.floor(hotCompanies.length / batchSize)) + 1, batchSize)
}

const hintCount = 10

export const search = handlers(calls.search, {
  searchHint({ key }) {
    const words = wordsOf(key)
    return findCompanies(words)
      .slice(0, hintCount)
      .map(({ id, name, logo }) => ({
        entid: id,
        ENTNAME: name,
        ENTNAME_SEARCH: markedName(name, words),
        entPic: logo,
      }))
  },
  muohuV3({ searchKey, pageNo, range, selectConditionData }, context) {
    const unusual = unusualAnswer(searchKey.trim(), context)
    if (unusual) return unusual
    const words = wordsOf(searchKey)
    const found = findCompanies(words)
    const rows = narrowed(found, parseCondition(selectConditionData))
    const foundStatuses = new Set(found.map(({ status }) => status))
    return topLevel({
      data: pageOf(rows, pageNo, range).map((company) => searchRow(company, words)),
      total: rows.length,
      fuzzyId: `F${Date.now()}`,
      aggregation: {
        entStatus: statuses
          .filter((status) => foundStatuses.has(status))
          .map((name) => ({ code: statusCode(name), name })),
      },
    } satisfies CompanySearchReply)
  },
  searchLikeCompanyName({ keywords, page, size }) {
    const found = findCompanies(wordsOf(keywords))
    const number = Number(page) + 1
    const rows = pageOf(found, number, size)
    const isLast = number * Number(size) >= found.length
    return {
      data: {
        TOTALCOUNT: found.length,
        ENTERPRISES: rows.map(({ name }) => ({ ENTNAME: name })),
        ISMORE: isLast ? '0' : '1',
      },
    }
  },
  verifyKeywords: ({ keywords }) =>
    /.{4,}(公司|企业|合伙\)?|中心|部|店|厂|所|院|会|学)$/.test(keywords.trim()) ? 1 : 0,
  searchHotEnt: (_, { headers }) =>
    nextBatch(headers.get('app-uuid') ?? '').map((company) => ({
      ...searchRow(company),
      entpic: company.logo,
    })),
  searchCompanyCreate: createOrder,
  searchCompanyCreateFullName: createOrder,
  getArea: ({ code }) => ({ fullName: fullRegionName(code), name1: regionName(regionPath(code)[0]!) }),
})
