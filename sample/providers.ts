import { randomInt, randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import type { LoginData } from '../src/api/account'
import { accountOf, findAccount, sampleAccount, signInOrRegister } from './accounts'
import { faceCheck } from './face-check'
import { ShortLived } from './short-lived'
import { drawCaptcha } from './sms-codes'
import { webLogin } from './web-login'

/** Who uses the simulated phone: the sample account's owner, or somebody the service has never seen. */
type Person = 'sample' | 'new'

const minutes = 10

/** What a carrier, Apple or WeChat has confirmed of the person at one phone. */
const proofs = new ShortLived<true>(minutes)
const oneTapNumbers = new ShortLived<string>(minutes)
const weixinCodes = new ShortLived<string>(minutes)
const weixinUsers = new ShortLived<string>(minutes)
const finishedLogins = new ShortLived<LoginData>(minutes)

const phoneOf = (headers: Headers) => headers.get('app-uuid') ?? ''

/** Whether the phone has just proven the number or id. Without a proof, knowing it is worth nothing. */
export const isProven = (headers: Headers, identity: string) =>
  proofs.get(`${phoneOf(headers)} ${identity}`) === true

/** A proof is good for one login. */
export const useProof = (headers: Headers, identity: string) =>
  proofs.take(`${phoneOf(headers)} ${identity}`) === true

const prove = (headers: Headers, identity: string) =>
  phoneOf(headers) && proofs.set(`${phoneOf(headers)} ${identity}`, true)

/** The WeChat user behind an authorisation code. */
export const weixinUserOf = (code: string) => weixinCodes.take(code)

/** The login that the mini program finished for a login page, told once. */
export const finishedLogin = (uuid: string) => finishedLogins.take(uuid)

function numberOf(person: Person) {
  if (person === 'sample') return sampleAccount.mobile
  let mobile: string
  do mobile = `199${String(randomInt(100_000_000)).padStart(8, '0')}`
  while (findAccount(mobile))
  return mobile
}

const idOf = (person: Person, kind: 'unionid' | 'appleId') =>
  person === 'sample' ? sampleAccount[kind] : `${kind}-${randomUUID()}`

/** A WeChat user belongs to one account. */
function bindWeixin(user: { unionid?: string }, headers: Headers) {
  const unionid = weixinUsers.get(phoneOf(headers)) ?? sampleAccount.unionid
  const earlier = findAccount(unionid, 'unionid')
  if (earlier) delete earlier.user.unionid
  user.unionid = unionid
}

/** The other side of what only a phone can do: the carrier, Apple, WeChat and the mini program. */
export const providers = new Hono()
  .post('/api/sample/one-tap', async ({ req, json }) => {
    const { person } = await req.json<{ person: Person }>()
    const access_token = randomUUID()
    oneTapNumbers.set(access_token, numberOf(person))
    return json({ access_token, openid: randomUUID() })
  })
  .post('/api/sample/get-mobile', async ({ req, json }) => {
    const { access_token } = await req.json<{ access_token: string }>()
    const phoneNumber = oneTapNumbers.take(access_token) ?? ''
    if (phoneNumber) prove(req.raw.headers, phoneNumber)
    return json({ phoneNumber })
  })
  .post('/api/sample/apple', async ({ req, json }) => {
    const { person } = await req.json<{ person: Person }>()
    const openid = idOf(person, 'appleId')
    prove(req.raw.headers, openid)
    return json({ openid })
  })
  .post('/api/sample/weixin', async ({ req, json }) => {
    const { person } = await req.json<{ person: Person }>()
    const unionid = weixinUsers.set(phoneOf(req.raw.headers), idOf(person, 'unionid'))
    const code = randomUUID()
    weixinCodes.set(code, unionid)
    return json({ code })
  })
  .post('/api/sample/mini-program/login', async ({ req, json }) => {
    const { uuid, person } = await req.json<{ uuid: string; person: Person }>()
    const login = signInOrRegister(numberOf(person))
    bindWeixin(login.user, req.raw.headers)
    return json(finishedLogins.set(uuid, login))
  })
  .post('/api/sample/mini-program/bind', async ({ req, json }) => {
    const { token } = await req.json<{ token: string }>()
    const account = accountOf(token)
    if (account) bindWeixin(account.user, req.raw.headers)
    return json({ isBound: Boolean(account) })
  })
  .get('/api/user/changePasswdCaptcha', ({ req, body }) =>
    body(drawCaptcha(req.query('uuid') ?? ''), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'no-store',
    }),
  )
  .route('/', faceCheck)
  .route('/', webLogin)
