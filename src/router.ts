import { getDevice } from '@/common/device'
import { log } from '@/common/log'
import { isLogin } from '@/common/login'
import { oneAtATime } from '@/common/timing'
import { push } from '@/hooks/auth'
import { $lx } from '@/hooks/lanxi'
import { hasOwnerLeft, ownPages } from '@/hooks/page-owner'
import { quit } from '@/platform/app-runtime'
import { parseAddress } from '@/platform/page-address'
import { pageStack, type NavigationGuard, type PageUrl } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'

const loginPage = '/pages/user/login/login'

/** Pages for users only: guests log in first, and go on. */
const tabBarInterceptor: string[] = ['/pages/monitor/index', '/pages/feedback/feedback'] satisfies PageUrl[]

/** Pages that the app shows from the mobile site. */
const webViewRedirectPages = [
  '/pages/query/company/detail/detail',
  '/pages/query/company/module/list',
  '/pages/query/company/module/detail',
  '/pages/query/cpwsSearch/detail/detail',
  '/pages/query/company/ssxxDetail/ssNoticeInfo',
  '/pages/user/clearLoginToken/clearLoginToken',
  '/pages/user/clearLoginToken/cancelAccount',
  '/pages/query/company/detail/cbrsChart',
  '/pages/query/deadbeat/index',
  '/pages/user/reportHistory/reportHistory',
  '/pages/query/company/personal/main/main',
  '/pages/user/setting/privacy/index',
  '/pages/query/boss/banner',
  '/pages/risk/warning/writeCode',
]
const iosRedirectPage = '/pages/query/company/index/index'

const redirectPages = () => [...webViewRedirectPages, ...(getDevice() === 'ios' ? [iosRedirectPage] : [])]

/** Sends guests to the login, from which they go on, and leaves nothing of one user to the next. */
export const userGuard: NavigationGuard = ({ kind, url }) => {
  const path = `/${parseAddress(url).route}`
  log('打开页面', path)
  // A page of the site may ask for the login again below the one that is open.
  if (path === loginPage && `/${pageStack.top()?.route}` === loginPage) return undefined
  if (!isLogin() && tabBarInterceptor.includes(path)) {
    push(() => pageStack.open({ kind, url }))
    return { kind: 'push', url: loginPage }
  }
  // What a user leaves behind in the tabs is not for the next one.
  const isRelaunch = kind === 'relaunch' || (kind === 'tab' && hasOwnerLeft())
  ownPages(isRelaunch)
  return { kind: isRelaunch ? 'relaunch' : kind, url }
}

/** The app also shows the site's pages in their web view. */
export const guard: NavigationGuard = (wanted) => {
  const navigation = userGuard(wanted)
  const isOfSite = navigation && redirectPages().includes(`/${parseAddress(navigation.url).route}`)
  return isOfSite ? { kind: 'push', url: $lx.getWebViewUrl(navigation.url) } : navigation
}

/** Back on the only page: the user may want to leave the app. */
export const onLeave = oneAtATime(async () => {
  const { confirm } = await promptUi.modal({ content: '是否退出澜汐应用吗？' })
  if (confirm) void quit()
  else log('用户点击取消')
})
