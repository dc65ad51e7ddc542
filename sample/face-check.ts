import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { html } from 'hono/html'
import type { FaceCheckOrder } from '../src/api/account'
import type { Account } from './accounts'
import { samplePage } from './sample-page'
import { ShortLived } from './short-lived'

interface Check {
  account: Account
  orderNo: string
  returnUrl: string
  /** Set once the check ended, and true when the face was the right one. */
  isPassed?: boolean
}

const checksPerDay = 3
const checks = new ShortLived<Check>(30)
const todaysChecks = new ShortLived<number>(24 * 60)
/** Who was asked for a check. True once it was passed. */
const wanted = new WeakMap<Account, boolean>()

export const needsFaceCheck = (account: Account) => wanted.get(account) === false

const today = ({ user }: Account) => `${user.id} ${new Date().toDateString()}`
const isUsedUp = (account: Account) => (todaysChecks.get(today(account)) ?? 0) >= checksPerDay

/** How a reply asks a user for the check, for as long as it was not passed. */
export function wantedCheck(account: Account) {
  if (!wanted.has(account)) wanted.set(account, false)
  if (!needsFaceCheck(account)) return undefined
  return { state: isUsedUp(account) ? 'max_retry_times' : 'face_recognition' }
}

const refuse = (errCode: string, errMsg: string): FaceCheckOrder => ({ success: false, errCode, errMsg })

/** Begins a check and says where its page stands, or why there is none. */
export function startFaceCheck(account: Account, idCard: string, returnUrl: string): FaceCheckOrder {
  if (!/^\d{17}[\dXx]$/.test(idCard)) return refuse('id_card', '身份证号码有误，请核对后重试')
  if (!/^https?:\/\//.test(returnUrl)) return refuse('return_url', '返回地址有误')
  if (isUsedUp(account)) return refuse('max_retry_times', '今日验证次数已达上限，请明日再试')
  todaysChecks.set(today(account), (todaysChecks.get(today(account)) ?? 0) + 1)
  const certifyId = randomUUID()
  const { orderNo } = checks.set(certifyId, { account, orderNo: randomUUID(), returnUrl })
  return {
    success: true,
    orderNo,
    certifyUrl: new URL(`/api/sample/face-check?certifyId=${certifyId}`, returnUrl).href,
  }
}

export function faceCheckResult(account: Account, orderNo: string, certifyId: string) {
  const check = checks.get(certifyId)
  if (check?.account !== account || check.orderNo !== orderNo)
    return { success: false, errMsg: '核验订单不存在' }
  return check.isPassed ? { success: true } : { success: false, errMsg: '人脸核验未通过' }
}

/** How the outside service can end a check, with its own result codes. */
const endings = [
  { text: '通过核验', subCode: 'Z5120', isPassed: true },
  { text: '不是本人', subCode: 'Z5128', isPassed: false },
  { text: '取消核验', subCode: 'Z5055', isPassed: false },
  { text: '拒绝使用相机', subCode: 'Z5054', isPassed: false },
]

/** The page of the outside service that looks at the user's face. */
export const faceCheck = new Hono()
  .get('/api/sample/face-check', (context) =>
    context.html(
      samplePage(
        '人脸核验（样例模拟）',
        html`<form method="post">
          ${endings.map(({ text, subCode }) => html`<button name="subCode" value="${subCode}">${text}</button>`)}
        </form>`,
      ),
    ),
  )
  .post('/api/sample/face-check', async (context) => {
    const certifyId = context.req.query('certifyId') ?? ''
    const check = checks.get(certifyId)
    const { subCode } = await context.req.parseBody()
    const ending = endings.find((known) => known.subCode === subCode)
    if (!check || !ending) return context.html(samplePage('核验订单已失效', html``), 404)
    check.isPassed = ending.isPassed
    if (ending.isPassed) wanted.set(check.account, true)
    const response = JSON.stringify({ subCode, extInfo: { certifyId } })
    return context.redirect(`${check.returnUrl}?response=${encodeURIComponent(response)}`, 303)
  })
