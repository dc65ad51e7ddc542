import { forgetLogin } from '@/common/login'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'

/** Set while the home page has yet to tell the user. */
export const replacedKey = 'callbackOtherDevicesAuthTips'

/** The account logged in elsewhere: this phone forgets the login and all that was open with it. */
export function leaveToOtherDevice() {
  forgetLogin()
  localStore.set(replacedKey, Date.now())
  pageStack.relaunch('/pages/index/index')
}
