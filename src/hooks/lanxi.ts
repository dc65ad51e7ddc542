import { newInstallationId } from '@/common/device'
import { log } from '@/common/log'
import { isLogin } from '@/common/login'
import { isOwnAddress, isPrivateAddress, isWebAddress } from '@/common/web-address'
import { config } from '@/config'
import { localStore } from '@/platform/local-store'
import { parseAddress } from '@/platform/page-address'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { toLogin } from './auth'
import { documentPage } from './document'

interface OpenOptions {
  url: PageUrl
}

/** Where `navigateTo` asks guests to log in instead. The pages in `tabBarInterceptor` are for users only. */
const loginOnlyPages = [
  '/pages/user/queryHistory/queryHistory',
  '/pages/user/reportHistory/reportHistory',
  // Stands for the pages of the groups as well.
  '/pages/user/favorite/favorite',
] satisfies PageUrl[]

function sendsToLogin(url: string) {
  // An address out of the backend's menu may lack its first slash.
  if (isLogin() || !loginOnlyPages.some((page) => `/${url}`.includes(page))) return false
  log('需要登录', parseAddress(url).route)
  toLogin()
  return true
}

/** What stays when the user clears the app's data. */
const keptKeys = [
  'agree',
  'tabBarType',
  'app_version',
  'app_versionCode',
  'app_env',
  'app_device',
  'app_uuid',
  'app_fromPlatform',
  'export_email',
  'last_user',
  'mobile_brand',
  'mobile_model',
  'showContactMoreText',
  'LOCAL_STORAGE_PRIVACY_STATE',
]

function clearBut(keys: string[]) {
  const kept = keys.map((key) => [key, localStore.get<unknown>(key)] as const)
  localStore.clear()
  for (const [key, value] of kept) localStore.set(key, value)
}

const webViewPage = (page: 'webview' | 'webviewNoTitle', address: string): PageUrl =>
  `/pages/tools/${page}?url=${encodeURIComponent(address)}`

/** A launch link taken apart. Its query is not decoded. */
export interface LaunchParams {
  route: string
  path: string
  query: Record<string, string>
}

/** What screens and services share: guarded navigation, web-view addresses, the login and the notices. */
export const $lx = {
  navigateTo({ url }: OpenOptions) {
    if (!sendsToLogin(url)) pageStack.push(url)
  },

  switchTabH5({ url }: { url?: string }) {
    const page = url && $lx.getNaviteWebViewUrl(url)
    if (page) pageStack.push(page)
  },
  /** The page that shows a path of the mobile site or an address; nothing for what is no web address. */
  getNaviteWebViewUrl(url: string) {
    const address = /^[a-z][\w+.-]*:/i.test(url) ? url : config.urlMobile + url.replace(/^\/?/, '/')
    if (!isWebAddress(address)) return ''
    if (isOwnAddress(address) || isPrivateAddress(address)) return webViewPage('webviewNoTitle', address)
    const isDocument = new URL(address).pathname.toLowerCase().endsWith('.pdf')
    return isDocument ? documentPage('', address) : webViewPage('webview', address)
  },
  /** The page that shows a route of the app as the mobile site has it. */
  getWebViewUrl: (fullPath: string) => webViewPage('webviewNoTitle', config.urlMobile + fullPath),

  clearStorageSync: () => clearBut(keptKeys),
  clearStorageSyncRetainLogin: () => clearBut([...keptKeys, 'user', 'token', 'login_mark']),
  getUuidAsynch: (callback?: (id: string) => void) => callback?.(newInstallationId()),

  callParams(text: unknown): LaunchParams {
    const start = typeof text === 'string' ? text.indexOf('/pages/') : -1
    if (start < 0) return { route: '', path: '', query: {} }
    const path = (text as string).slice(start)
    const pairs = [...path.matchAll(/([^/?=&]+)=([^/?=&]+)/g)].map(([, key, value]) => [key, value])
    return { route: path.split('?')[0]!, path, query: Object.fromEntries(pairs) }
  },
  showModalNew: () => promptUi.toast('您的今日查询次数已达到上限，请明天再查询'),
  showModalSupport: () =>
    void promptUi.modal({
      content: '澜汐每天为您提供免费查询额度，今日额度已用完。每天0点将发放新的额度。',
      showCancel: false,
    }),
}
