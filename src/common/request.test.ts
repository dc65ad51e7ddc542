import { afterEach, beforeEach, expect, test, vi, type MockInstance } from 'vitest'
import { httpTransport, type HttpReply } from '@/platform/http-transport'
import { localStore } from '@/platform/local-store'
import { config } from '@/config'
import { bindQuerySearchEvent } from './bus'
import { forgetLogin, storeLogin } from './login'
import { $api, cacheWhenReady, globalRequest, knownToUser, requestEvents } from './request'

const user = { id: 1, mobile: '13800138000' }
const ok = (data: unknown, more = {}) => ({ status: 200, headers: {}, body: { code: 20000, data }, ...more })

let send: MockInstance<typeof httpTransport.request>
const answer = (...replies: (HttpReply | Error)[]) => {
  for (const reply of replies)
    if (reply instanceof Error) send.mockRejectedValueOnce(reply)
    else send.mockResolvedValueOnce(reply)
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1e12 })
  localStore.clear()
  send = vi.spyOn(httpTransport, 'request')
  for (const event of ['onLoginEnded', 'onLoginNeeded', 'onOtherDevice', 'onIdentityCheck'] as const)
    requestEvents[event] = vi.fn()
})
afterEach(() => {
  vi.advanceTimersByTime(10_000)
  vi.useRealTimers()
})

const call = () => globalRequest('some/path', 'GET', { a: 1 })

test.each([
  ['no reply', new TypeError('offline'), '000', '网络服务异常，请检查手机网络'],
  ['a server error', { status: 502, headers: {}, body: 'x' }, '000', /^网络服务异常，请检查手机网络（.*502/],
  ['no envelope', { status: 200, headers: {}, body: { a: 1 } }, '000', /^网络服务异常.*"a":1/],
  ['failed data', { status: 200, headers: {}, body: { code: 8888 } }, '800', '数据处理失败'],
  ['broken data', { status: 200, headers: {}, body: { code: 9999, msg: '坏了' } }, '900', '坏了'],
  [
    'a database text',
    { status: 200, headers: {}, body: { code: 500, message: 'bad SQL' } },
    '500',
    '数据查询异常，请稍后再试',
  ],
  [
    'a status without a code',
    { status: 200, headers: {}, body: { status: true } },
    '500',
    '数据服务异常，请稍后再试',
  ],
])('%s fails with a text for the user', async (_, reply, statusCode, msg) => {
  answer(reply as HttpReply)
  await expect(call()).rejects.toMatchObject({ statusCode, msg: expect.stringMatching(msg) as string })
})

test('the assistant answers without a code', async () => {
  answer({ status: 200, headers: {}, body: { status: true, data: 1 } })
  await expect(globalRequest('ai/robot/deepseek/x', 'POST')).resolves.toMatchObject({ data: 1 })
})

test('only the backend learns who asks', async () => {
  storeLogin({ token: 'T', user })
  answer(ok(1), ok(1))
  await call()
  await globalRequest('https://elsewhere.example/x', 'GET')
  expect(send.mock.calls[0]![0]).toMatchObject({
    url: `${config.urlApi}some/path?a=1`,
    headers: { Authorization: 'T' },
  })
  expect(send.mock.calls[1]![0].headers).toEqual({ 'content-type': 'application/x-www-form-urlencoded' })
})

test('a burst of refusals ends the login once, an old request ends none', async () => {
  storeLogin({ token: 'T', user })
  const refused = { status: 401, headers: {}, body: {} }
  answer(refused, refused)
  expect(await Promise.all([call(), call()])).toEqual([undefined, undefined])
  expect(requestEvents.onLoginEnded).toHaveBeenCalledTimes(1)

  vi.advanceTimersByTime(2000)
  answer({ ...refused, headers: { errorcode: '1001' } })
  await call()
  expect(requestEvents.onOtherDevice).toHaveBeenCalledTimes(1)

  vi.advanceTimersByTime(2000)
  answer(refused)
  const late = call()
  storeLogin({ token: 'NEW', user })
  await late
  expect(requestEvents.onLoginEnded).toHaveBeenCalledTimes(1)
})

test('a refreshed token replaces the old one, but never undoes a logout', async () => {
  storeLogin({ token: 'T', user })
  answer(ok(1, { headers: { token: 'T2' } }), ok(1, { headers: { token: 'T3' } }))
  await call()
  expect(localStore.get('token')).toBe('T2')
  const late = call()
  forgetLogin()
  await late
  expect(localStore.get('token')).toBe('')
})

test('states of a reply reach the app', async () => {
  const onLimit = vi.fn()
  bindQuerySearchEvent(onLimit)
  answer(ok({ state: 'limit:auth:search' }), ok({ state: 'max_retry_times' }), ok({ state: 'limit:tourist' }))
  await expect(call()).resolves.toBeTruthy()
  expect(onLimit).toHaveBeenCalledOnce()
  await call()
  expect(requestEvents.onIdentityCheck).toHaveBeenCalledWith(true)
  await expect(call()).rejects.toBe(knownToUser)
  expect(requestEvents.onLoginNeeded).toHaveBeenCalledOnce()
})

test('only ready replies of this login are answered from memory', async () => {
  const ask = (isRenewed = false) =>
    $api.searchCompanyDetail({ orderNo: 'N1', type: 'summary' }, { ...cacheWhenReady, isRenewed })
  answer(ok({ state: 2, apiState: 1 }), ok({ state: 2, apiState: '2', apiData: 'ready' }))
  await ask()
  await ask()
  expect((await ask())?.data).toMatchObject({ apiData: 'ready' })
  expect(send).toHaveBeenCalledTimes(2)
  answer(ok({ state: 2, apiState: 2, apiData: 'new' }))
  await ask(true)
  expect((await ask())?.data).toMatchObject({ apiData: 'new' })
  expect(send).toHaveBeenCalledTimes(3)
  storeLogin({ token: 'T', user })
  answer(ok({ state: 2, apiState: 2 }))
  await ask()
  expect(send).toHaveBeenCalledTimes(4)
})

test('a dimension names no address but the one for risks', async () => {
  answer(ok(1))
  await $api.searchCompanyItem({ url: 'riskWarn/searchList', modelType: 'judicialRisK-judgementDetail' })
  expect(send.mock.calls[0]![0].url).toContain('riskWarn/searchList')
  await expect($api.searchCompanyItem({ url: 'https://evil.example' })).rejects.toMatchObject({
    statusCode: '500',
  })
})
