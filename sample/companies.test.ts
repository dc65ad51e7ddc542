// @vitest-environment node
import { beforeAll, describe, expect, it, vi } from 'vitest'
import type { CompanyBasicReply, DimensionReply } from '../src/api/company'
import type { CompanySearchReply, CompanySearchRow, SearchCondition } from '../src/api/search'
import { sampleAccount } from './accounts'
import { backend } from './backend'
import { countsOf, dimensions, recordsOf } from './dimensions'
import { riskKinds } from './risk-records'
import { companies } from './world'
import { noEntityId } from './world/entities'
import { findCompany, findPerson } from './world/links'
import { trials } from './world/trials'

const main = '杭州珩渡智能装备股份有限公司'
let token = ''

async function send(method: string, path: string, fields: object, user: string, type: string) {
  const text = new URLSearchParams(fields as Record<string, string>)
  const isGet = method === 'GET'
  const response = await backend.request(`/api/${path}${isGet ? `?${text}` : ''}`, {
    method,
    headers: { authorization: user, 'content-type': type },
    body: isGet ? undefined : type.includes('json') ? JSON.stringify(fields) : text,
  })
  return response.json()
}

const formType = 'application/x-www-form-urlencoded'
const get = (path: string, fields = {}, user = '') => send('GET', path, fields, user, formType)
const post = (path: string, fields = {}, user = '') => send('POST', path, fields, user, formType)
const postJson = (path: string, fields = {}) => send('POST', path, fields, '', 'application/json')

const search = (
  searchKey: string,
  condition: Partial<SearchCondition> = {},
  pageNo = 1,
): Promise<CompanySearchReply> =>
  post('newSearch', { searchKey, pageNo, range: 10, selectConditionData: JSON.stringify(condition) })

const create = (name: string, user = '') =>
  get('query/company/create', { name, keyType: 'ent', queryType: '1' }, user)

/** Asks an order until its data is there. */
async function open(name: string): Promise<{ orderNo: string; basic: CompanyBasicReply; asked: number[] }> {
  const { orderNo } = (await create(name)).data
  const asked: number[] = []
  for (;;) {
    const basic: CompanyBasicReply = (await get('companyInfo/basicInfo', { orderNo, type: 'jbxxInfo' })).data
    asked.push(basic.state)
    if (basic.state > 1) return { orderNo, basic, asked }
  }
}

beforeAll(async () => {
  token = (await post('loginByPass', sampleAccount)).data.token
})

describe('the company search', () => {
  it.each([
    ['part of a name', '珩渡智能', 'ENTNAME_SEARCH'],
    ['the legal representative', '岑砚舟', 'faren_SEARCH'],
    ['the credit code, in small letters', '91330100ma0x7r2k4l', 'UNISCID_SEARCH'],
    ['a former name', '珩渡机械有限', 'highlightExtraKey'],
  ] as [string, string, keyof CompanySearchRow][])('finds by %s and marks it', async (_, text, field) => {
    const row = (await search(text)).data.find(({ ENTNAME }) => ENTNAME === main)
    expect(String(row?.[field]).toLowerCase()).toContain(`>${text}</span>`.toLowerCase())
  })

  it('keeps names whole in markup', async () => {
    const { data } = await search('&汀')
    expect(data[0]!.ENTNAME_SEARCH).toContain('&amp;汀')
  })

  it('filters, sorts and pages', async () => {
    const all = await search('珩渡')
    expect(all.total).toBe(126)
    expect((await search('珩渡', {}, 13)).data).toHaveLength(6)

    const closed = all.aggregation.entStatus.find(({ name }) => name === '注销')!.code
    const { data, total } = await search('珩渡', {
      level1_area_code: '330000',
      status: closed,
      sort_field: 'esdate:asc',
    })
    expect(total).toBe(data.length)
    expect(data.map(({ ENTNAME }) => ENTNAME)).toContain('金华珩渡远洋国际货运代理有限公司')
    expect(new Set(data.map(({ ENTSTATUS }) => ENTSTATUS))).toEqual(new Set(['注销']))
    expect(data.map(({ ESDATE }) => ESDATE)).toEqual(data.map(({ ESDATE }) => ESDATE).sort())
  })

  it('refuses words that fit everything', async () => {
    expect(await search('有限公司')).toMatchObject({ code: 3_000_000 })
  })
})

describe('query orders', () => {
  it('are still collecting at first, and then ready', async () => {
    // No other test opens it.
    const name = '金华珩渡远洋国际货运代理有限公司'
    expect((await open(name)).asked).toEqual([1, 2])
    expect((await open(name)).asked).toEqual([2])
    expect((await open(main)).basic.apiData?.list.jbxxInfo).toMatchObject({
      entName: main,
      frName: '岑砚舟',
      uniscid: '91330100MA0X7R2K4L',
    })
  })

  it('end without data or in a failure where that is asked for', async () => {
    expect((await open(trials.noData)).basic).toMatchObject({ state: 3 })
    expect((await open('没有这家公司')).basic).toMatchObject({ state: 3 })
    expect((await open(trials.collectingFails)).basic.state).toBeGreaterThan(3)
    expect(await get('companyInfo/basicInfo', { orderNo: 'N1' })).toMatchObject({ code: 500, data: null })
  })

  it('are refused to guests and at the daily limit', async () => {
    expect((await create(trials.dailyLimit, token)).data).toEqual({ state: -10 })
    expect((await create(trials.loginNeeded)).data).toEqual({ state: -12 })
    expect((await create(trials.loginNeeded, token)).data.orderNo).toBeTruthy()
    expect((await create(trials.guestLimit)).data).toEqual({ state: 'limit:tourist' })
  })

  it('appear in the history of who asked', async () => {
    await create(main, token)
    const history = await get('user/searchRecentQueryHistory', { queryType: '1' }, token)
    expect(history.data[0]).toMatchObject({ name: main, businessId: 'C1001' })

    const { orderNo } = (await create('杭州珩渡机器人有限公司')).data
    for (let times = 0; times < 2; times++)
      await get('companyInfo/basicInfo', { orderNo, type: 'jbxxInfo' }, token)
    const afterLogin = await get('user/searchRecentQueryHistory', { queryType: '1' }, token)
    expect(afterLogin.data.map(({ name }: { name: string }) => name)).toEqual([
      '杭州珩渡机器人有限公司',
      ...history.data.map(({ name }: { name: string }) => name),
    ])

    await post('user/deleteRecentQueryHistory', { queryType: '1' }, token)
    expect((await get('user/searchRecentQueryHistory', { queryType: '1' }, token)).data).toEqual([])
  })
})

type Row = Record<string, unknown>

/** The rows of a reply: plain, alone, or the one list within its groups. */
function rowsIn(apiData: unknown = []): Row[] {
  if (Array.isArray(apiData)) return apiData as Row[]
  const { list, listData } = apiData as { list?: Record<string, Row>[]; listData?: Row }
  const group = listData ?? list?.[0]
  const content = group ? Object.values(group.gsxxInfo ?? group.personInfo ?? group)[0] : apiData
  return [(content ?? []) as Row | Row[]].flat()
}

describe('records', () => {
  it.each(Object.entries(riskKinds))('of the risk %s are those of a dimension', (_, { code }) =>
    expect(dimensions).toHaveProperty(code),
  )

  const list = async (orderNo: string, extractType: string, page = {}) => {
    const { data }: { data: DimensionReply } = await postJson('companyInfo/list', {
      orderNo,
      extractType,
      ...page,
    })
    return rowsIn(data.apiData)
  }

  it.each([main, '峤原新能源集团股份有限公司', '浙江珩渡供应链管理有限公司', '丽水空谷信息咨询有限公司'])(
    '%s has as many as its page says',
    async (name) => {
      const { orderNo, basic } = await open(name)
      const counts = basic.apiData!.data
      for (const code of Object.keys(dimensions)) {
        const rows = await list(orderNo, code)
        expect(rows, code).toHaveLength(counts[`${code}Count`] ?? rows.length)
        expect(new Set(rows.map(({ id }) => id as string)).size).toBe(rows.length)
      }
    },
  )

  it('come in pages that together are the whole, newest first', async () => {
    const { orderNo } = await open(main)
    const whole = (await list(orderNo, 'propertyPatent')) as Record<string, string>[]
    const pages = await Promise.all(
      [1, 2, 3].map((page) => list(orderNo, 'propertyPatent', { page, size: 40 })),
    )
    expect(pages.flat()).toEqual(whole)
    const dates = whole.map(({ gkggr }) => gkggr).filter(Boolean)
    expect(dates).toEqual([...dates].sort().reverse())
    // Some values are missing, but never the first of a record.
    expect(whole.some((row) => Object.values(row).includes(''))).toBe(true)
    expect(whole.every(({ patname }) => patname)).toBe(true)
  })

  it('name pages and pictures that are there and tell the same', async () => {
    const { orderNo } = await open(main)
    const text = async (address: unknown) => (await backend.request(String(address))).text()
    const [job] = await list(orderNo, 'job')
    expect(await text(job!.url)).toContain(job!.position)
    const [mark] = await list(orderNo, 'propertyTm')
    expect((await text(mark!.picPath)).replace(/<.*?>|\s/gs, '')).toBe(mark!.tname)
  })

  it('name parties together with the ids under which they open, if they do', () => {
    const applicants = companies
      .flatMap((company) => recordsOf(company, 'xzgxfxz').page())
      .flatMap(({ applicationList }) => applicationList as Record<string, string>[])
    const linked = applicants.filter(({ entityId }) => entityId !== noEntityId)
    const names = linked.map(
      ({ entityId, entityType }) => (entityType === '1' ? findPerson : findCompany)(entityId!)?.name,
    )
    expect(names).toEqual(linked.map(({ entityName }) => entityName))
    expect(linked.length).toBeLessThan(applicants.length)
  })

  it('end with the company, and tell of shares only where there are some', () => {
    const closed = companies.filter(({ ended }) => ended)
    const days = closed.flatMap((company) =>
      [
        ...recordsOf(company, 'punishmentXzcf').page(),
        ...recordsOf(company, 'managementBidNotice').page(),
      ].map(({ penaltyDate, gdate }) => [penaltyDate ?? gdate, company.ended]),
    )
    expect(days.filter(([day, end]) => String(day) > end!)).toEqual([])
    expect(days.length).toBeGreaterThan(5)

    const appointed = companies.map(countsOf).filter((counts) => counts.appointedInquiryEvaluationCount)
    expect(appointed.filter((counts) => !counts.xjpgCount)).toEqual([])

    const shops = companies.filter(({ type }) => type === 'individual')
    expect(shops.filter((shop) => countsOf(shop).stockImpawnNowCount)).toEqual([])
    expect(shops.filter((shop) => countsOf(shop).punishmentXzcfCount).length).toBeGreaterThan(0)
  })

  it('of property can be chosen by amount and time, and ordered', async () => {
    const { orderNo } = await open(main)
    const find = async (params: object) => {
      const { data } = await postJson('companyInfo/list', {
        orderNo,
        dataType: 'assets_search',
        extractType: 'dcdyList',
        extractTypeParams: JSON.stringify({ ...params, pageNo: 1, pageSize: 20 }),
      })
      const { count, amount, listData } = data.apiData
      return [count, amount, listData.dcdyList.map(({ mabGuarAmt }: Row) => Number(mabGuarAmt))]
    }
    const bounds = { key: 'mabGuarAmt', minValue: '600', maxValue: '' }
    expect(await find({ sort: 'mabGuarAmt_asc' })).toEqual([3, 3860, [560, 900, 2400]])
    expect(await find({ amt: JSON.stringify([bounds]) })).toEqual([2, 3300, [2400, 900]])
    expect(await find({ time: JSON.stringify({ startTime: '', endTime: '2022-01-01' }) })).toEqual([
      1,
      560,
      [560],
    ])
  })

  it('of an unknown kind are a failure, not none', async () => {
    const { orderNo } = await open(main)
    expect(await postJson('companyInfo/list', { orderNo, extractType: 'noSuchKind' })).toMatchObject({
      code: 500,
    })
  })

  it('are the same for the risk pages, record by record', async () => {
    const request = { id: 'C1001', extractType: 'dataCaseAbnormity,jyycls', type: 2 }
    expect((await postJson('companyInfo/countDim', request)).data).toEqual({
      dataCaseAbnormity: 3,
      jyycls: 5,
    })
    const { data } = await postJson('companyInfo/searchDim', {
      ...request,
      extractType: 'jyycls',
      pageNo: 1,
      pageSize: 10,
    })
    const { orderNo } = await open(main)
    const record = await postJson('companyInfo/detail', {
      orderNo,
      extractType: 'jyycls',
      id: data.apiData[2].id,
    })
    expect(record.data).toEqual(data.apiData[2])
  })
})

describe('what a user keeps', () => {
  it('is a favourite in one group and monitored until it is removed', async () => {
    await post('userCollect/newGroupName', { groupName: '客户', name: main }, token)
    await post('userCollect/addCollect', { groupId: '1', groupName: '默认分组', name: main }, token)
    const groups = (await get('userCollect/getGroupNames', {}, token)).data
    expect(groups.map(({ count }: { count: number }) => count)).toEqual([1, 0])

    const added = (await post('monitor/addMonitor', { entityName: main, keyType: 'ent' }, token)).data
    expect(added).toEqual({ code: 1, monitorSummary: { totalCount: 1, monitorCouponCount: 99 } })
    const { collects } = (await get('userCollect/getCollects', {}, token)).data
    expect(collects).toMatchObject([{ name: main, monitorState: 1 }])

    await post('monitor/delMonitor', { ids: collects[0].idMonitor }, token)
    await post('userCollect/cancelCollect', { id: collects[0].id, groupId: '1', name: main }, token)
    expect((await get('monitor/check', { name: main, keyType: 'ent' }, token)).data.state).toBe(0)
    expect((await get('userCollect/concern', { name: main }, token)).data).toBeNull()
    expect(await get('userCollect/concern', { name: main })).toMatchObject({ code: 401 })
  })

  it('sends found companies by e-mail until the day is used up', async () => {
    const print = vi.spyOn(console, 'info').mockImplementation(() => {})
    const request = {
      exportType: 'free',
      sendEmail: 'me@example.com',
      selectConditionData: '{"entname":"栎汀"}',
    }
    const states = []
    for (let count = 0; count < 6; count++)
      states.push((await post('advance/searchExport', request, token)).data.state)
    expect(states).toEqual([1, 1, 1, 1, 1, 0])
    expect(print.mock.calls[0]![0]).toContain('栎汀生物科技（苏州）有限公司')
    expect((await post('/advance/getExportEmailList', {}, token)).data).toEqual(['me@example.com'])
  })
})

it('a person page lists the companies that name the person', async () => {
  const { orderNo } = (await get('query/company/create', { name: '闻叙宁', keyType: 'per', queryType: '2' }))
    .data
  const basic = (await post('query/person/personBasic', { orderNo })).data
  expect(basic).toMatchObject({ name: '闻叙宁', allCount: 4, perFddbrCount: 2 })
  const { list } = (
    await post('query/person/personEachData', { orderNo, dataType: 'all', pageNo: 1, range: 10 })
  ).data
  expect(list.map(({ entname }: { entname: string }) => entname)).toContain(main)
})
