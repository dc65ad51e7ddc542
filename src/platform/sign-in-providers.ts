import { isSample } from './sample-mode'
import { SignInError } from './sign-in-error'

/** What the user allowed on the carrier's page; the phone number behind it is asked for with it. */
export interface OneTapAuthorisation {
  access_token: string
  openid: string
}

/** The carrier's page as the app words it. */
export interface OneTapPage {
  isFullScreen?: boolean
  mainButton: string
  /** Ends with the error 30002. */
  secondButton: string
  /** The line beside the terms' box goes on with this after the terms. */
  termsEnd: string
  terms: { title: string; url: string }[]
}

const simulated = () => import('./simulated/sign-in')

async function simulatedOr(errCode: number, errMsg: string) {
  if (!isSample) throw new SignInError(errCode, errMsg)
  return simulated()
}

export const signInProviders = {
  /** Whether the phone knows its carrier, WeChat and Apple at all. A browser doesn't. */
  areThere: isSample,

  /** Whether a carrier can tell the phone's number: there is one, and its check before the login went well. */
  isOneTapReady: async () => isSample && (await simulated()).hasSimCard(),

  /**
   * Opens the carrier's page, which stays until `closeOneTapPage`. Fails with a `SignInError`: 30002 the second
   * button, 30003 the user closed the page, any other code a phone without carrier or a failure of it.
   */
  async openOneTapPage(page: OneTapPage): Promise<OneTapAuthorisation> {
    if (!isSample || !(await signInProviders.isOneTapReady()))
      throw new SignInError(30001, '当前网络不支持一键登录')
    return (await simulated()).openOneTapPage(page)
  },
  isTermsBoxTicked: async () => isSample && (await simulated()).isTermsBoxTicked(),
  closeOneTapPage: async () => {
    if (isSample) (await simulated()).closeOneTapPage()
  },

  /** A code with which the backend learns who the WeChat user is. Fails with -2 cancelled, -8 not installed. */
  weixinCode: async (): Promise<string> => (await simulatedOr(-8, '未安装微信')).weixinCode(),

  /** Fails with 1001 when the user cancelled, else with 1000, 1002, 1003 or 1004. */
  apple: async (): Promise<{ openid: string }> => (await simulatedOr(1003, '请求未处理')).apple(),
}
