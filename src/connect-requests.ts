import type { DeviceEnv } from '@/common/device'
import { forgetLogin } from '@/common/login'
import { requestEvents } from '@/common/request'
import { toLogin } from '@/hooks/auth'
import { leaveToOtherDevice } from '@/hooks/other-device'
import { pageStack } from '@/platform/page-stack'
import { hostBridge } from '@/platform/web-view-bridge'

const checkPage = 'pages/risk/warning/index'

/** What a reply asks of the app: the login, the notice of a login elsewhere, the identity check. */
export function connectRequests(env: DeviceEnv) {
  requestEvents.onLoginEnded = () => {
    forgetLogin()
    toLogin()
  }
  requestEvents.onLoginNeeded = () => toLogin()
  requestEvents.onOtherDevice = () => {
    if (env === 'Plus') hostBridge.post({ type: 'otherDevicesAuth' })
    else leaveToOtherDevice()
  }
  requestEvents.onIdentityCheck = (hasTriedTooOften) => {
    if (pageStack.top()?.route !== checkPage)
      pageStack.relaunch(`/${checkPage}${hasTriedTooOften ? '?max=3' : ''}`)
  }
}
