import { logFailure } from '@/common/log'
import { plusStatistic } from '@/common/statistics'
import { config } from '@/config'
import { cloudFunctions } from '@/platform/cloud-functions'
import { privacyCentre } from '@/platform/privacy-terms'
import { promptUi } from '@/platform/prompt-ui'
import { SignInError } from '@/platform/sign-in-error'
import { signInProviders, type OneTapPage } from '@/platform/sign-in-providers'
import { getAppleLogin } from './apple'
import { login, throttleLogin, type LoginFailure } from './logging-in'

/** How the user left the carrier's page. */
export const otherWay = 30002
export const closedByUser = 30003

const agreement = (type: string) => `${config.urlMobile}${privacyCentre}?type=${type}&source=quick`

const terms = [
  { title: '澜汐使用协议', url: agreement('protocol') },
  { title: '隐私政策', url: agreement('policy') },
]

const loginPage: OneTapPage = {
  mainButton: '本机号码一键登录',
  secondButton: '其他登录方式',
  termsEnd: '并使用本机号码登录',
  terms,
}

const bindPage: OneTapPage = {
  isFullScreen: true,
  mainButton: '本机号码一键绑定',
  secondButton: '其他绑定方式',
  termsEnd: '并使用本机号码绑定并登录',
  terms,
}

export const isUniverify = () => signInProviders.isOneTapReady().catch(() => false)

/** The phone's own number, which the user allows the carrier to tell. */
async function askNumber(page: OneTapPage): Promise<string | LoginFailure> {
  try {
    const authorisation = await signInProviders.openOneTapPage(page)
    const mobile = await cloudFunctions.getMobile(authorisation).catch(() => '')
    return mobile || { errCode: 99999, errMsg: '手机号码获取失败' }
  } catch (error) {
    if (error instanceof SignInError) return { errCode: error.errCode, errMsg: error.errMsg }
    logFailure('一键登录', error)
    return { errCode: 99997, errMsg: '系统异常' }
  }
}

const buttonsOfFailures: Record<number, string> = {
  [otherWay]: '其他登录方式',
  [closedByUser]: '关闭页面',
}
const quickStatEvent = (button: string) => plusStatistic('login', { button_name: `快捷登录页-${button}` })

const throttleFastLogin = throttleLogin((mobile: string) => login('fast', { mobile }))

/** Logs in with the phone's own number; answers why not. */
export async function fastLogin(): Promise<LoginFailure | undefined> {
  const mobile = await askNumber(loginPage)
  const button = typeof mobile !== 'string' && buttonsOfFailures[mobile.errCode]
  if (button) quickStatEvent(button)
  else if (await signInProviders.isTermsBoxTicked()) quickStatEvent('同意协议')
  const failure = typeof mobile === 'string' ? await throttleFastLogin(mobile) : mobile
  await signInProviders.closeOneTapPage()
  return failure
}

/** Binds the phone's own number to a new Apple id and logs in; answers why not. */
async function getLoginInfo(appleId: string): Promise<LoginFailure | undefined> {
  const mobile = await askNumber(bindPage)
  if (typeof mobile !== 'string') return mobile
  await getAppleLogin({ appleId, mobile })
  return undefined
}

/** The same, unless the phone can't tell its number or the user wants another one: then it answers false. */
export async function bindByOneTap(appleId: string) {
  if (!(await isUniverify())) return false
  const failure = await getLoginInfo(appleId)
  void signInProviders.closeOneTapPage()
  if (!failure || failure.errCode === closedByUser) return true
  if (failure.errCode !== otherWay) promptUi.toast('获取本机手机号失败，请选择其他绑定方式')
  return false
}
