import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { $api, RequestError } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import { prompts, promptUi } from '@/platform/prompt-ui'
import { run, toLogin } from './auth'
import { createOrder, createQueryEnt, formatLabel, isEnt, isPerson, partyKind, toDetail } from './entity'
import { createPerson, navigatePersonMain } from './person'
import { navToRiskByOrderNo } from './risk'

const login = () => storeLogin({ token: 'T', user: { id: 1, mobile: '13800138000' } })
const routes = () => pageStack.pages().map(({ route }) => route)

let clock = 1e12

beforeEach(() => {
  vi.useFakeTimers({ now: (clock += 1e6) })
  localStore.clear()
  prompts.toast = undefined
  pageStack.relaunch('/pages/index/index')
})
afterEach(() => {
  // Without a login this drops what still waits for one.
  localStore.clear()
  run()
  vi.runOnlyPendingTimers()
  vi.useRealTimers()
})

test.each([
  ['四川大学', true],
  ['大学生', false],
  ['某某-珩渡公司', false],
  ['珩渡公司', false],
  ['珩渡科技公司', true],
  ['珩渡路第一店', true],
  ['店小二的朋友们', false],
  ['珩渡中心（有限合伙）', true],
  ['Hengdu Co., ltd', true],
  ['hengdu co., ltd', false],
  ['欧阳娜娜', false],
  ['', false],
])('%s is a company: %s', (name, is) => expect(isEnt(name)).toBe(is))

test('a person needs a name and an id that leads somewhere', () => {
  expect([isPerson('张三', 'p1'), isPerson('张三', 'e0'), isPerson('', 'p1'), isPerson('张三', '')]).toEqual([
    true,
    false,
    false,
    false,
  ])
})

test.each([
  ['珩渡科技公司', { personid: 'p1' }, 'company'],
  ['中国银行', { entid: 'c1', personid: '-' }, 'company'],
  ['中国银行', { entid: 'c1', personid: 'c1' }, 'company'],
  ['中国银行', { isCompany: true }, 'company'],
  ['中国银行', {}, undefined],
  ['张三', { entid: 'c1', personid: 'p1' }, 'person'],
  ['张三', { entid: 'e0', personid: 'e0' }, undefined],
  ['', { entid: 'c1' }, undefined],
])('the name %s with %o leads to: %s', (name, ids, kind) => expect(partyKind(name, ids)).toBe(kind))

test('labels follow the type of the company', () => {
  expect(formatLabel('法定代表人', 9999)).toBe('经营者')
  expect(formatLabel('法定代表人', '4530', '：')).toBe('执行事务合伙人：')
  expect(formatLabel('法定代表人', 'B12', '：')).toBe('法定代表人：')
  expect(formatLabel('工商信息', '-9999')).toBe('基本信息')
})

const order = (data: object | null) => ({ code: 20000, data }) as never

test('a company opens once, with its whole name', async () => {
  const create = vi
    .spyOn($api, 'searchCompanyCreateFullName')
    .mockResolvedValue(order({ state: 0, orderNo: 'N2' }))
  const first = createQueryEnt('N1', 'A&B=C%公司')
  expect(prompts.loading?.title).toBe('查询中')
  await Promise.all([first, createQueryEnt('N1', 'A&B=C%公司')])
  expect(create).toHaveBeenCalledOnce()
  expect(create.mock.calls[0]![0]).toMatchObject({
    name: 'A&B=C%公司',
    sourceOrderNo: 'N1',
    keyType: 'ent',
    queryType: '1',
  })
  expect(routes()).toEqual(['pages/index/index', 'pages/query/company/detail/detail'])
  expect(pageStack.top()!.options).toEqual({ name: 'A%26B%3DC%25%E5%85%AC%E5%8F%B8', orderNo: 'N2' })
  expect(prompts.loading).toBeUndefined()
})

test.each([
  ['the daily limit', { state: -11 }, '您的今日查询次数已达到上限，请明天再查询'],
  ['a login that ended', undefined, undefined],
  ['a limit that has been told', { state: 'limit:auth:search' }, undefined],
  ['a reply without an order', null, '查询失败，请稍后再试'],
])('%s opens no page', async (_, data, toast) => {
  vi.spyOn($api, 'searchCompanyCreateFullName').mockResolvedValue(data === undefined ? data : order(data))
  await createQueryEnt('', '珩渡科技公司')
  expect(prompts.toast?.title).toBe(toast)
  expect(routes()).toEqual(['pages/index/index'])
})

test.each([
  [new RequestError('500', '数据源没有回应'), '查询失败：数据源没有回应'],
  [
    new RequestError('000', '网络服务异常，请检查手机网络（{"status":502,"body":"（x）"}）'),
    '查询失败：网络服务异常，请检查手机网络',
  ],
  // A network that asks for its own login first answers everything with that page.
  [
    new RequestError('000', '网络服务异常，请检查手机网络（"<!doctype html><title>登录WiFi</title>"）'),
    '查询失败：网络服务异常，请检查手机网络',
  ],
  [new RequestError('500', '今日查询次数已达上限，明天再来'), undefined],
  [new TypeError('d.split is not a function'), '查询失败，请稍后再试'],
  ['', undefined],
])('a failure is told unless the user knows it: %o', async (failure, toast) => {
  vi.spyOn($api, 'searchCompanyCreateFullName').mockRejectedValue(failure)
  const fail = vi.fn()
  await toDetail({ entName: '珩渡科技公司', fail })
  expect(prompts.toast?.title).toBe(toast)
  expect(fail).toHaveBeenCalledWith(failure)
  await expect(createOrder({ name: '珩渡科技公司' })).rejects.toBe(failure)
})

test.each([
  ['a guest', async () => order({ state: -12 })],
  ['a user whose login had ended', async () => toLogin() as never],
])('%s comes back from the login to the company, once', async (_, refuse) => {
  const create = vi
    .spyOn($api, 'searchCompanyCreateFullName')
    .mockImplementationOnce(refuse)
    .mockResolvedValue(order({ state: 0, orderNo: 'N3' }))
  await createQueryEnt('', '珩渡科技公司')
  expect(pageStack.top()!.route).toBe('pages/user/login/login')
  login()
  pageStack.back()
  run()
  await vi.advanceTimersByTimeAsync(1000)
  run()
  await vi.advanceTimersByTimeAsync(1000)
  expect(create).toHaveBeenCalledTimes(2)
  expect(routes()).toEqual(['pages/index/index', 'pages/query/company/detail/detail'])
})

test('nothing opens over the page to which the user went back', async () => {
  pageStack.push('/pages/query/company/index/index')
  vi.spyOn($api, 'searchCompanyCreateFullName').mockResolvedValue(order({ state: 0, orderNo: 'N4' }))
  const opening = createQueryEnt('', '珩渡科技公司')
  pageStack.back()
  await opening
  expect(routes()).toEqual(['pages/index/index'])

  void promptUi.modal({ content: '是否删除全部搜索记录' })
  prompts.modals[0]!.isAnswered = true
  const openingOnTab = createQueryEnt('', '珩渡科技公司')
  void promptUi.modal({ content: '是否退出澜汐应用吗？' })
  prompts.modals.shift()
  await openingOnTab
  expect(routes()).toEqual(['pages/index/index'])
  prompts.modals.pop()
})

test('a person within a company has a page of their own', async () => {
  const create = vi.spyOn($api, 'searchCompanyCreateFullName').mockResolvedValue(order({ orderNo: 'N5' }))
  await toDetail({ entName: '珩渡科技公司', queryType: '4' })
  expect(prompts.toast?.title).toBe('参数错误.')
  await toDetail({ entName: '珩渡科技公司', queryType: '4', perName: '张三' }, 'N1')
  expect(create).toHaveBeenCalledOnce()
  expect(create.mock.calls[0]![0]).toMatchObject({
    name: '珩渡科技公司',
    idCard: '张三',
    keyType: 'per',
    queryType: '4',
  })
  expect(pageStack.top()).toMatchObject({
    route: 'pages/query/personNam/detail/detail',
    options: { name: '张三' },
  })
})

test('a risk opens with the numbers of a new order, once they are there', async () => {
  vi.spyOn($api, 'searchCompanyCreateFullName').mockResolvedValue(order({ orderNo: 'N6' }))
  const counts = (count: object) => order({ state: 2, apiState: 2, apiData: { count } })
  const ask = vi
    .spyOn($api, 'searchCompanyBasicInfoV2')
    .mockResolvedValueOnce(order({ state: 2, apiState: 1 }))
    .mockResolvedValueOnce(counts({ zxzCount: 3 }))
    .mockResolvedValueOnce(order({ state: 2, apiState: 4 }))
  vi.spyOn($api, 'searchCompanyDetail').mockResolvedValue(counts({ lsCount: 1 }))
  const open = () => navToRiskByOrderNo({ dataType: '被执行人', entName: '珩渡科技公司', orderNo: 'N1' })

  const opening = open()
  await vi.advanceTimersByTimeAsync(500)
  await opening
  expect(ask).toHaveBeenCalledTimes(2)
  expect(JSON.parse(decodeURIComponent(pageStack.top()!.options.params!))).toMatchObject({
    orderNo: 'N6',
    dataType: 'zxz',
    totalCount: 3,
  })

  await open()
  expect(prompts.toast?.title).toBe('系统异常，请重试')
  expect(routes()).toHaveLength(2)
})

test('a person opens by order, by id after a login, or not at all', async () => {
  const create = vi.spyOn($api, 'searchCompanyCreate').mockResolvedValue(order({ orderNo: 'P2' }))
  await navigatePersonMain({ frName: '张三' })
  await createPerson('e0', '张三')
  expect(routes()).toHaveLength(1)
  await navigatePersonMain({ orderNo: 'P1' })
  expect(pageStack.top()!.options).toEqual({ orderNo: 'P1' })
  expect(create).not.toHaveBeenCalled()

  await navigatePersonMain({ frId: 'p1', frName: '张三' })
  expect(create).not.toHaveBeenCalled()
  expect(pageStack.top()!.route).toBe('pages/user/login/login')
  login()
  pageStack.back()
  run()
  await vi.advanceTimersByTimeAsync(1000)
  expect(create.mock.calls[0]![0]).toMatchObject({
    businessId: 'p1',
    name: '张三',
    keyType: 'per',
    queryType: '2',
  })
  expect(pageStack.top()!.options).toEqual({ orderNo: 'P2' })
})
