import { tellFailure } from '@/common/failure'
import { hideLoading, showLoading } from '@/common/loading'
import { $api } from '@/common/request'
import { launchMiniProgram, wechatMissing } from '@/hooks/mini-program'
import { appRuntime } from '@/platform/app-runtime'
import { decodeOnce } from '@/platform/page-address'
import { promptUi } from '@/platform/prompt-ui'
import { SignInError } from '@/platform/sign-in-error'
import { signInProviders } from '@/platform/sign-in-providers'
import { beginLogin, throttleLogin } from './logging-in'

const failures: Record<number, string> = { [-2]: '用户取消', [-8]: wechatMissing }

/** The login page that waits for the mini program which it opened. */
let waitingPage = ''

const openMiniProgram = (uuid: string) =>
  launchMiniProgram('pages/auth/index', { uuid }, () => {
    waitingPage = uuid
    showLoading({ title: '' })
    hideLoading(1000)
  })

/** Logs in with WeChat. A WeChat user without an account gets one in the mini program. */
export const wxLogin = throttleLogin(async (uuid: string) => {
  const finishLogin = beginLogin()
  try {
    const reply = await $api.wechatLogin({ code: await signInProviders.weixinCode() })
    if (reply?.data.isRegUser) finishLogin(reply.data)
    else if (reply) await openMiniProgram(uuid)
  } catch (error) {
    if (error instanceof SignInError) promptUi.toast(failures[error.errCode] ?? '登录失败')
    else tellFailure(error)
  }
})

/**
 * The login with which the mini program opened the app again. Any other app can write such a record too, so it
 * counts only while a page waits for it, and only as far as the backend confirms it.
 */
async function codeLogin() {
  const text = appRuntime.launchArguments()
  appRuntime.setLaunchArguments('')
  let record: { state?: string; token?: string; userState?: string }
  try {
    record = JSON.parse(decodeOnce(text)) as typeof record
  } catch {
    return undefined
  }
  if (record?.state !== '1' || !record.token) return undefined
  const reply = await $api.checkToken({ token: record.token })
  const { isExpired, token, user } = reply?.data ?? {}
  return isExpired === 0 && token && user ? { token, user, userState: record.userState ?? '' } : undefined
}

async function checkLogin(uuid: string) {
  const reply = await $api.checkLogin({ uuid })
  return reply?.data.state === 1 ? reply.data : undefined
}

/** Ends a login that went through the mini program, once the user is back. */
export async function finishWeixinLogin(uuid: string) {
  if (waitingPage !== uuid) return
  const finishLogin = beginLogin()
  const data = (await codeLogin().catch(() => undefined)) ?? (await checkLogin(uuid).catch(() => undefined))
  if (!data || waitingPage !== uuid) return
  waitingPage = ''
  finishLogin(data)
}
