import type { LoginData, PasswordForm } from '@/api/account'
import { tellFailure } from '@/common/failure'
import { $lx } from '@/common/lanxi'
import { hideLoading, showLoading } from '@/common/loading'
import { $api } from '@/common/request'
import { oneAtATime } from '@/common/timing'
import { hasOwnerLeft, ownPages } from '@/hooks/page-owner'
import { getCurrentVersionCode } from '@/hooks/version'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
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
  // The user has left the login while it was under way.
  if (delta === 0) return
  if (isLoginPage(pages[0]!) || hasOwnerLeft()) {
    $lx.wvSwtichTab({ url: '/pages/index/index' })
    return
  }
  for (const page of pages) page.flags.isNavigateBackFromLogin = true
  ownPages()
  localStore.set('fromLogin', 1)
  $lx.wvNavigateBack({ delta })
}

/** Every way to log in ends here. */
export function finishLogin(data: LoginData, type?: LoginType) {
  $lx.setLoginSuccessStorageSync({ data })
  loginStatEvent(type, 'loginresult', '成功')
  navigateBackAfterLogin()
  void signInProviders.closeOneTapPage()
  promptUi.toast('登录成功')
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
  const hasIndicator = type !== 'fast'
  if (hasIndicator) showLoading({ title: '登录中' })
  const call = loginCalls[type] as (
    form: LoginForms[Type] & { inviteCode: string },
  ) => ReturnType<typeof $api.loginByPass>
  try {
    const reply = await call({ ...form, inviteCode: localStore.get('inviteCode') })
    if (reply) {
      finishLogin(reply.data, type)
      return undefined
    }
  } catch (error) {
    tellFailure(error)
  } finally {
    if (hasIndicator) hideLoading(0)
  }
  loginStatEvent(type, 'loginresult', '失败')
  return { errCode: 99998, errMsg: '调用登录接口出错' }
}

/** Sets a new password and logs in with it. */
export const resetPassword = oneAtATime(async (form: PasswordForm) => {
  showLoading({ title: '重置中' })
  try {
    if (!(await $api.updatePassword(form))) return
  } catch (error) {
    tellFailure(error)
    return
  } finally {
    hideLoading(0)
  }
  promptUi.toast('重置成功')
  await login('password', { mobile: form.mobile, password: form.password })
})

/** Whether the store lets the app offer the WeChat login on iOS. */
export const queryAuditStatus = async () =>
  (await $api.getCfgValue({ cfgName: 'system.flag', versionCode: getCurrentVersionCode() })) === '1'

const droppedTextDelay = 500

/** Runs an action at most once in a wait. A call that comes too soon is dropped and never answered. */
export function throttle<Args extends unknown[], Result>(
  action: (...args: Args) => Promise<Result>,
  wait = 1000,
) {
  let last = -Infinity
  return (...args: Args) => {
    if (Date.now() - last > wait) {
      last = Date.now()
      return action(...args)
    }
    void signInProviders.closeOneTapPage()
    setTimeout(() => promptUi.toast('操作频繁，请稍后重试！'), droppedTextDelay)
    return new Promise<Result>(() => {})
  }
}

/** Between two logins by WeChat or by one tap, in ms. */
export const loginWait = 10_000
