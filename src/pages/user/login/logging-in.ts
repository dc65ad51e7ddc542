import type { LoginData, PasswordForm } from '@/api/account'
import { tellFailure } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { loginMark, storeLogin } from '@/common/login'
import { $api } from '@/common/request'
import { oncePer, oneAtATime, sleepTimer } from '@/common/timing'
import { getCurrentVersionCode } from '@/common/version'
import { hasOwnerLeft, ownPages } from '@/hooks/page-owner'
import type { Countdown } from '@/hooks/smscode'
import { appendQueryStr } from '@/hooks/util'
import { localStore } from '@/platform/local-store'
import { emitPageEvent, pageStack, type PageUrl } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { signInProviders } from '@/platform/sign-in-providers'
import { loginStatEvent, type LoginType } from './login-types'

/** A login that came to nothing. */
export interface LoginFailure {
  /** 99998: the backend refused. 99999: no phone number. 30002 and 30003: the user left the carrier's page. */
  errCode: number
  errMsg: string
}

const isLoginPage = ({ route }: { route: string }) => route.includes('user/login')

/** Goes back past all login pages to the page that asked for the login. */
function navigateBackAfterLogin() {
  const pages = pageStack.pages()
  const delta = pages.length - 1 - pages.findLastIndex((page) => !isLoginPage(page))
  if (isLoginPage(pages[0]!) || hasOwnerLeft()) {
    pageStack.switchTab('/pages/index/index')
    return
  }
  for (const page of pages) page.flags.isNavigateBackFromLogin = true
  ownPages()
  localStore.set('fromLogin', 1)
  if (delta) pageStack.back(delta)
  // The user left the login while it was under way, and looks at a page that still shows a guest.
  else emitPageEvent(pageStack.top(), 'show')
}

/**
 * Every way to log in begins here, before it asks the backend, and ends with the function that this gives.
 * A reply that comes after somebody else has logged in is dropped.
 */
export function beginLogin() {
  const mark = loginMark()
  return (data: LoginData, type?: LoginType) => {
    if (mark !== loginMark()) return
    storeLogin(data)
    loginStatEvent(type, 'loginresult', '成功')
    navigateBackAfterLogin()
    void signInProviders.closeOneTapPage()
    promptUi.toast('登录成功')
  }
}

const loginCalls = {
  smscode: $api.loginOrReg,
  password: $api.loginByPass,
  fast: $api.loginRoot,
}

interface LoginForms {
  smscode: { mobile: string; smsCode: string }
  password: { mobile: string; password: string }
  fast: { mobile: string }
}

/** Logs in with a phone number; answers why not. */
export async function login<Type extends keyof LoginForms>(
  type: Type,
  form: LoginForms[Type],
): Promise<LoginFailure | undefined> {
  loginStatEvent(type, 'logintype')
  const call = loginCalls[type] as (
    form: LoginForms[Type] & { inviteCode: string },
  ) => ReturnType<typeof $api.loginByPass>
  const ask = () => call({ ...form, inviteCode: localStore.get('inviteCode') })
  const finishLogin = beginLogin()
  try {
    const reply = await (type === 'fast' ? ask() : underIndicator(ask, '登录中'))
    if (reply?.data) {
      finishLogin(reply.data, type)
      return undefined
    }
    if (reply?.msg) promptUi.toast(reply.msg)
  } catch (error) {
    tellFailure(error)
  }
  loginStatEvent(type, 'loginresult', '失败')
  return { errCode: 99998, errMsg: '调用登录接口出错' }
}

/** Sets a new password and logs in with it. */
export const resetPassword = oneAtATime(async (form: PasswordForm) => {
  try {
    if (!(await underIndicator(() => $api.updatePassword(form), '重置中'))) return
  } catch (error) {
    tellFailure(error)
    return
  }
  promptUi.toast('重置成功')
  await login('password', { mobile: form.mobile, password: form.password })
})

const openDelay = 200

/** Sends a code to a phone number and opens the page on which it is typed. */
export async function openCodePage(path: PageUrl, phoneNumber: string, countdown: Countdown) {
  if (!(await countdown.send(phoneNumber))) return
  await sleepTimer(openDelay)
  pageStack.push(appendQueryStr(path, { phoneNumber }))
}

/** Whether the store lets the app offer the WeChat login on iOS. */
export const queryAuditStatus = async () =>
  (await $api.getCfgValue({ cfgName: 'system.flag', versionCode: getCurrentVersionCode() })) === '1'

const droppedTextDelay = 500

/** Between two logins by WeChat or by one tap, in ms. */
const loginWait = 10_000

/** Logs in at most once in a while. A call that comes too soon is dropped and never answered. */
export function throttleLogin<Args extends unknown[], Result>(action: (...args: Args) => Promise<Result>) {
  const mayLogIn = oncePer(loginWait)
  return (...args: Args) => {
    if (mayLogIn()) return action(...args)
    void signInProviders.closeOneTapPage()
    setTimeout(() => promptUi.toast('操作频繁，请稍后重试！'), droppedTextDelay)
    return new Promise<Result>(() => {})
  }
}
