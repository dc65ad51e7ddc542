import { forgetLogin } from '@/common/login'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'

const home = 'pages/index/index'

/** The account logged in elsewhere: this phone forgets the login and the home page tells the user. */
export function leaveToOtherDevice() {
  forgetLogin()
  const pages = pageStack.pages()
  for (const page of pages) if (page.route.includes(home)) page.flags.otherDevicesAuth = true
  const position = pages.findIndex((page) => page.route.includes(home))
  const delta = pages.length - 1 - position
  if (position < 0) {
    localStore.set('callbackOtherDevicesAuthTips', Date.now())
    pageStack.switchTab(`/${home}`)
  } else if (delta > 0) pageStack.back(delta)
  else pages[0]?.flags.callbackOtherDevicesAuthTips?.()
}
