import { getAppEnv, getAppUUID, getDevice, getStatusBarHeight } from '@/common/device'
import { storedToken } from '@/common/login'
import { getAppFromPlatform, getCurrentVersionCode } from '@/common/version'
import { isOwnAddress, isPrivateAddress, isSiteAddress, isWebAddress } from '@/common/web-address'
import { config } from '@/config'
import { $lx } from '@/hooks/lanxi'
import { parseAddress } from '@/platform/page-address'
import { pageStack, type Navigation } from '@/platform/page-stack'

/** Our own servers learn who is logged in; a test machine in the same network too, outside production. */
const mayKnowLogin = (address: string) =>
  isOwnAddress(address) || (config.appEnv !== 'prod' && isPrivateAddress(address))

const appValues = (address: string) => ({
  token: mayKnowLogin(address) && storedToken(),
  appUuid: getAppUUID(),
  appDevice: getDevice(),
  appEnv: getAppEnv(),
  appFromPlatForm: getAppFromPlatform(),
  t: Date.now(),
  statusBarHeight: getStatusBarHeight(),
  appDeviceEnv: 'Plus',
  appVersionCode: getCurrentVersionCode(),
})

/** The address that a frame loads: what was asked for, with what the hosted page needs to know of the app. */
export function hostedAddress(address: string) {
  if (!isWebAddress(address)) return ''
  const values = Object.entries(appValues(address))
    .filter(([, value]) => value)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&')
  const joined = `${address}${address.includes('?') ? '&' : '?'}${values}`
  // What stands behind "#" never reaches a server or its log.
  return isSiteAddress(address) ? joined.replace('?', '#') : joined
}

/** Opens what a hosted page asked for, as if the app itself had asked. */
export function openForFrame(navigation: Navigation, isOwnSite: boolean) {
  const { url } = navigation
  if (/^\w[\w+.-]*:/.test(url)) {
    const page = $lx.getNaviteWebViewUrl(url)
    if (page) pageStack.push(page)
    return
  }
  if (isOwnSite || parseAddress(url).route.startsWith('pages/')) pageStack.open(navigation)
}
