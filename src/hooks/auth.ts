import type { StoredUser } from '@/api/account'
import { logFailure } from '@/common/log'
import { forgetLogin, isLogin, loginMark, renewLogin, storedToken, storedUser } from '@/common/login'
import { $api } from '@/common/request'
import { buttonStatEvent } from '@/common/statistics'
import { oncePer } from '@/common/timing'
import { onPageShow, usePage } from '@/platform/page-lifecycle'
import { addressOf, pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { appendQueryStr, backOrHome, getCurrentPage } from './util'

export { isLogin } from '@/common/login'
export { getAuthHeader } from '@/common/headers'

export const getUserinfo = storedUser

type Action = () => unknown

/** Actions that wait for the login that is under way. */
const loginCallbackQueue: Action[] = []

export const push = (...actions: (Action | Action[])[]) => void loginCallbackQueue.push(...actions.flat())

const runDelay = 300

/** Runs what waited, once the login page has closed; without a login it is dropped. */
export function run() {
  const actions = loginCallbackQueue.splice(0)
  if (!isLogin()) return
  setTimeout(() => {
    // A login that the backend took back at once has led to the next one.
    if (!isLogin()) {
      loginCallbackQueue.unshift(...actions)
      return
    }
    for (const action of actions) {
      try {
        action()
      } catch (error) {
        logFailure('执行回调出错', error)
      }
    }
  }, runDelay)
}

const mayOpen = oncePer(50)
/** The page over which the login has opened last. */
let leftPage: ReturnType<typeof getCurrentPage>

/** Opens the login page, unless it is open, and tells it where the user came from. */
export function toLogin(query: Record<string, unknown> = {}) {
  const page = getCurrentPage()
  if (page?.route === 'pages/user/login/login' || !mayOpen()) return
  leftPage = page
  query.sourcePage = page ? addressOf(page) : ''
  pageStack.push(appendQueryStr('/pages/user/login/login', query))
}

/** The same for the carrier's one-tap login. */
export const toLoginRoot = (guest: unknown) => toLogin({ provider: 'univerify', guest })

/** Whether the user is a guest, who is led to the login then. */
export function unAuth() {
  if (!isLogin()) toLogin()
  return !isLogin()
}

/** Runs an action for a user; a guest may be led to the login first, and the action then waits for it. */
export const without = (
  action?: Action,
  needsLogin = false,
  isQueued = false,
  query: Record<string, unknown> = {},
) => withAuth(action, needsLogin, isQueued, query)()

export function withAuth<Args extends unknown[], Result>(
  action?: (...args: Args) => Result,
  needsLogin = false,
  isQueued = false,
  query: Record<string, unknown> = {},
) {
  return (...args: Args): Result | undefined => {
    if (isLogin()) return action?.(...args)
    if (!needsLogin) return undefined
    if (action && isQueued) push(() => action(...args))
    toLogin({ ...query })
    return undefined
  }
}

/** An action that only a user can take: a guest logs in first, and the action goes on after that. */
export const guarded = <Args extends unknown[], Result>(action: (...args: Args) => Result) =>
  withAuth(action, true, true)

/** Ends the login. The page that opens clears what the mobile site keeps of it and goes on to the me tab. */
export function logout() {
  buttonStatEvent('mine', '账户设置-退出登录')
  forgetLogin(['user', 'token'])
  pageStack.push('/pages/user/clearLoginToken/clearLoginToken')
}

export async function askToLogout() {
  const { confirm } = await promptUi.modal({ title: '', content: '是否退出登录' })
  if (confirm) logout()
}

/** The user's record as the backend has it now. */
export async function getUserInfoAsync(): Promise<Partial<StoredUser>> {
  if (!isLogin()) return {}
  const mark = loginMark()
  const reply = await $api.getUserInfo({})
  if (reply && !reply.data?.id) throw new Error('The reply holds no user')
  // Meanwhile the user may have logged out, or somebody else in.
  return reply && renewLogin(mark, { user: reply.data }) ? reply.data : {}
}

/** Keeps the user's record as it has been changed here. */
export function setUserinfo(user: StoredUser) {
  renewLogin(loginMark(), { user })
  return user
}

const successDelay = 150

/** Has a login checked, and keeps what the backend has renewed of it. */
export async function refreshUserInfo({
  token = storedToken(),
  success,
}: { token?: string; success?: Action } = {}) {
  const mark = loginMark()
  const { token: fresh, user } = (await $api.checkToken({ token }))?.data ?? {}
  if (fresh && user && renewLogin(mark, { token: fresh, user }) && success) setTimeout(success, successDelay)
}

/**
 * For pages about the user: refreshes at each show. A guest whom a link has led here is asked to log in; later the page
 * closes once the login has ended. Asking anew would open the login page again for whoever has just closed it.
 */
export function onUserPageShow(refresh: () => unknown = () => {}) {
  const page = usePage()
  let isFirst = true
  let isClosing = false
  onPageShow(() => {
    if (isLogin()) refresh()
    else if (isFirst && leftPage !== page) toLogin()
    else if (!isClosing) {
      isClosing = true
      backOrHome()
    }
    isFirst = false
  })
}

/** The same for components. */
export const $auth = { isLogin, getUserinfo, push, run, without, withAuth }
