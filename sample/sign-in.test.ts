// @vitest-environment node
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { sampleAccount } from './accounts'
import { backend } from './backend'

const printed = () => vi.mocked(console.info).mock.calls.flat().join('\n')

/** The last text on the console that fits: the service's texts and mails arrive there. */
const received = (pattern: RegExp) => [...printed().matchAll(new RegExp(pattern, 'g'))].at(-1)?.[1] ?? ''

interface Asker {
  token?: string
  phone?: string
}

async function ask(
  path: string,
  fields: Record<string, string>,
  { token = '', phone = 'phone-1' }: Asker = {},
) {
  const response = await backend.request(`/api/${path}`, {
    method: 'POST',
    headers: {
      authorization: token,
      'app-uuid': phone,
      'content-type': path.startsWith('sample/') ? 'application/json' : 'application/x-www-form-urlencoded',
    },
    body: path.startsWith('sample/') ? JSON.stringify(fields) : new URLSearchParams(fields),
  })
  return response.json()
}

const get = async (path: string, { token = '' }: Asker = {}) =>
  (await backend.request(`/api/${path}`, { headers: { authorization: token } })).json()

let pictures = 0

async function requestCode(mobile: string) {
  const uuid = `picture-${++pictures}`
  await backend.request(`/api/user/changePasswdCaptcha?uuid=${uuid}`)
  return ask('sendSmsCodeNew', { mobile, uuid, captcha: received(/\[图形验证码\] (\w{4})/) })
}

async function receiveCode(mobile: string) {
  await requestCode(mobile)
  return received(new RegExp(`${mobile} 验证码 (\\d{6})`))
}

const wrong = (code: string) => (code === '000000' ? '111111' : '000000')

const logIn = async ({ mobile, password } = sampleAccount as { mobile: string; password: string }) =>
  (await ask('loginByPass', { mobile, password })).data?.token as string | undefined

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.spyOn(console, 'info').mockImplementation(() => {})
})
afterEach(() => vi.useRealTimers())

const pass = (minutes: number) => vi.setSystemTime(Date.now() + minutes * 60_000)

describe('one-tap login', () => {
  const proveNumber = async () =>
    (await ask('sample/get-mobile', await ask('sample/one-tap', { person: 'new' }))).phoneNumber as string

  it('needs the proof that this phone has the number', async () => {
    const refusal = { code: 8888, data: null }
    expect(await ask('loginRoot', { mobile: sampleAccount.mobile })).toMatchObject(refusal)

    const mobile = await proveNumber()
    expect(await ask('loginRoot', { mobile }, { phone: 'phone-2' })).toMatchObject(refusal)
    expect(await ask('loginRoot', { mobile })).toMatchObject({ data: { user: { mobile }, userState: '0' } })
    expect(await ask('loginRoot', { mobile })).toMatchObject(refusal)

    const late = await proveNumber()
    pass(11)
    expect(await ask('loginRoot', { mobile: late })).toMatchObject(refusal)
  })
})

describe('Apple login', () => {
  it('binds a new id to a proven phone number, then logs in by itself', async () => {
    const mobile = '13900000001'
    expect((await ask('loginByApple', { appleId: sampleAccount.appleId })).code).toBe(8888)

    const { openid: appleId } = await ask('sample/apple', { person: 'new' })
    expect((await get(`checkAppleId?appleId=${appleId}`)).data).toBe(0)
    expect(await ask('loginByApple', { appleId, mobile })).toMatchObject({ code: 8888 })

    // Only who has the number learns that it belongs to another id.
    const taken = { appleId, mobile: sampleAccount.mobile }
    expect(await ask('loginByApple', { ...taken, smsCode: '000000' })).toMatchObject({ code: 8888 })
    const itsCode = await receiveCode(taken.mobile)
    expect(await ask('loginByApple', { ...taken, smsCode: itsCode })).toMatchObject({
      data: null,
      msg: '该手机号已绑定其他 Apple ID',
    })

    const smsCode = await receiveCode(mobile)
    expect((await ask('loginByApple', { appleId, mobile, smsCode })).data.user).toMatchObject({
      mobile,
      appleId,
    })
    expect((await get(`checkAppleId?appleId=${appleId}`)).data).toBe(1)
    expect((await ask('loginByApple', { appleId })).code).toBe(8888)
  })
})

describe('WeChat login', () => {
  it('goes through the mini program for a new user and tells the login page once', async () => {
    const { code } = await ask('sample/weixin', { person: 'new' })
    expect((await get(`wechat/sdk/login?code=${code}`)).data).toEqual({ isRegUser: false })
    expect((await get(`wechat/sdk/login?code=${code}`)).code).toBe(8888)

    expect((await get('wechat/miniprogram/checkLogin?uuid=page-1')).data).toEqual({ state: 0 })
    const login = await ask('sample/mini-program/login', { uuid: 'page-1', person: 'new' })
    expect((await get('wechat/miniprogram/checkLogin?uuid=page-1')).data).toEqual({ state: 1, ...login })
    expect((await get('wechat/miniprogram/checkLogin?uuid=page-1')).data).toEqual({ state: 0 })
    expect((await get('user/getInfo', login)).data.unionid).toMatch(/^unionid-/)
  })
})

describe('SMS codes', () => {
  it('come only for the right picture and are good once, for five minutes', async () => {
    const mobile = '13900000002'
    const smsCode = await receiveCode(mobile)
    expect(
      await ask('sendSmsCodeNew', { mobile, uuid: `picture-${pictures}`, captcha: 'AAAA' }),
    ).toMatchObject({
      code: 500,
    })
    expect(await ask('sendSmsCodeNew', { mobile, uuid: 'unknown' })).toMatchObject({ code: 500 })
    expect(await ask('loginOrReg', { mobile, smsCode })).toMatchObject({ data: { userState: '0' } })
    expect(await ask('loginOrReg', { mobile, smsCode })).toMatchObject({ code: 8888 })

    const late = await receiveCode(mobile)
    pass(6)
    expect(await ask('loginOrReg', { mobile, smsCode: late })).toMatchObject({ code: 8888 })
  })

  it('are locked after five wrong ones, also for a new code, until a quarter of an hour has passed', async () => {
    const mobile = '13900000003'
    const smsCode = await receiveCode(mobile)
    for (let tries = 0; tries < 5; tries++) await ask('loginOrReg', { mobile, smsCode: wrong(smsCode) })

    const locked = { data: null, msg: '验证码错误次数过多，请15分钟后再试' }
    expect(await ask('loginOrReg', { mobile, smsCode })).toMatchObject(locked)
    expect(await requestCode(mobile)).toMatchObject(locked)
    pass(16)
    expect(await ask('loginOrReg', { mobile, smsCode: await receiveCode(mobile) })).toMatchObject({
      code: 20000,
    })
  })
})

it('replaces the password, and only with a code', async () => {
  const mobile = '13900000004'
  await ask('register/v1', { mobile, smsCode: await receiveCode(mobile), password: 'old12345' })
  expect(await logIn({ mobile, password: 'old12345' })).toBeTruthy()

  expect(await ask('user/updatePassword', { mobile, smsCode: '', password: 'new12345' })).toMatchObject({
    code: 8888,
  })
  await ask('user/updatePassword', { mobile, smsCode: await receiveCode(mobile), password: 'new12345' })
  expect(await logIn({ mobile, password: 'old12345' })).toBeUndefined()
  expect(await logIn({ mobile, password: 'new12345' })).toBeTruthy()
})

it('locks a number after five wrong passwords, until the owner sets a new one', async () => {
  const mobile = '13900000005'
  await ask('register/v1', { mobile, smsCode: await receiveCode(mobile), password: 'old12345' })
  for (let tries = 0; tries < 5; tries++) await logIn({ mobile, password: 'wrong123' })
  expect(await ask('loginByPass', { mobile, password: 'old12345' })).toMatchObject({
    msg: '密码错误次数过多，请15分钟后再试',
  })
  await ask('user/updatePassword', { mobile, smsCode: await receiveCode(mobile), password: 'new12345' })
  expect(await logIn({ mobile, password: 'new12345' })).toBeTruthy()
})

it('logs in on the web site when the user who scanned confirms in time', async () => {
  const showCode = async () => (await (await backend.request('/web/')).text()).match(/lx[\w-]{36}/)![0]
  const state = async (code: string) => (await backend.request(`/api/sample/qr/state?code=${code}`)).text()
  const expired = { code: 500, msg: '二维码已失效' }
  const token = await logIn()
  const qrCode = await showCode()

  expect(await ask('loginQrCode', { qrCode })).toMatchObject({ code: 401 })
  expect(await ask('loginQrCode', { qrCode }, { token })).toMatchObject({ code: 20000 })
  expect(await state(qrCode)).toBe('扫描成功，请在手机上确认登录')
  expect(await ask('loginQrCode', { qrCode }, { token })).toMatchObject({ code: 20000 })
  expect(await state(qrCode)).toContain('已登录')
  expect(await ask('loginQrCode', { qrCode }, { token })).toMatchObject(expired)

  const late = await showCode()
  pass(3)
  expect(await ask('loginQrCode', { qrCode: late }, { token })).toMatchObject(expired)
})

it('believes the face check only as the outside service ended it', async () => {
  const token = await logIn()
  const returnUrl = 'http://localhost/h5/pages/risk/warning/writeCode'
  const order = async () =>
    (await ask('realPerson/createOrder', { idCard: '110101199003070038', returnUrl }, { token })).data
  const end = async (certifyUrl: string, subCode: string) => {
    const response = await backend.request(certifyUrl, {
      method: 'POST',
      body: new URLSearchParams({ subCode }),
    })
    return new URL(response.headers.get('location')!)
  }

  const isNeeded = async () => (await get('realPerson/isFaceRecognitionNeeded', { token })).data
  expect(await isNeeded()).toBe(0)
  const first = await order()
  const certifyId = new URL(first.certifyUrl).searchParams.get('certifyId')!
  const query = { orderNo: first.orderNo, certifyId }
  expect((await ask('realPerson/queryOrder', query, { token })).data.success).toBe(false)

  const back = await end(first.certifyUrl, 'Z5120')
  expect(back.href).toContain(`${returnUrl}?response=`)
  expect(JSON.parse(back.searchParams.get('response')!)).toMatchObject({ extInfo: { certifyId } })
  expect((await ask('realPerson/queryOrder', query, { token })).data.success).toBe(true)

  await order()
  await order()
  expect(await order()).toMatchObject({ success: false, errCode: 'max_retry_times' })
})
