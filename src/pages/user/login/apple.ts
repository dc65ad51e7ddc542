import { tellFailure } from '@/common/failure'
import { $api } from '@/common/request'
import { oneAtATime } from '@/common/timing'
import { promptUi } from '@/platform/prompt-ui'
import { SignInError } from '@/platform/sign-in-error'
import { signInProviders } from '@/platform/sign-in-providers'
import { beginLogin } from './logging-in'

/** What the user reads; a cancelled sign-in needs no words. */
const failures: Record<number, string> = {
  1000: '未知错误',
  1002: '返回值无效',
  1003: '请求未处理',
  1004: '授权失败',
}

/** Logs in with an Apple id, which a phone number binds to an account the first time. */
export const getAppleLogin = oneAtATime(
  async (form: { appleId: string; mobile?: string; smsCode?: string }) => {
    const finishLogin = beginLogin()
    try {
      const reply = await $api.loginByApple(form)
      if (reply?.data) finishLogin(reply.data, 'apple')
      else if (reply?.msg) promptUi.toast(reply.msg)
    } catch (error) {
      tellFailure(error)
    }
  },
)

/** Signs in with Apple. An id without an account is handed over, so that a phone number can be bound to it. */
export async function appleLogin(noBind: (appleId: string) => void) {
  try {
    const { openid: appleId } = await signInProviders.apple()
    const reply = await $api.checkAppleId({ appleId })
    if (reply?.data === 1) await getAppleLogin({ appleId })
    else if (reply) noBind(appleId)
  } catch (error) {
    const text = error instanceof SignInError && failures[error.errCode]
    if (text) promptUi.toast(text)
    else tellFailure(error)
  }
}
