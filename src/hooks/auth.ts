import type { StoredUser } from '@/api/account'
import { logFailure } from '@/common/log'
import { forgetLogin, isLogin, loginMark, storedUser } from '@/common/login'
import { $api } from '@/common/request'
import { buttonStatEvent } from '@/common/statistics'
import { localStore } from '@/platform/local-store'
import { addressOf, pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { appendQueryStr, getCurrentPage } from './util'

export { isLogin } from '@/common/login'
export { getAuthHeader } from '@/common/headers'

export const getUserinfo = storedUser

type Action = () => unknown

/** Actions that wait for the login that is under way. */
const loginCallbackQueue: Action[] = []

export const push = (...actions: (Action | Action[])[]) => void loginCallbackQueue.push(...actions.flat())

const runDelay = 300
let isRunning = false

/** Runs what waited, once the login page has closed; without a login it is dropped. */
export function run() {
  if (isRunning) return
  isRunning = true
  const hasLogin = isLogin()
  setTimeout(() => {
    for (let action = loginCallbackQueue.shift(); action; action = loginCallbackQueue.shift()) {
      try {
        if (hasLogin) action()
      } catch (error) {
        logFailure('执行回调出错', error)
      }
    }
    isRunning = false
  }, runDelay)
}

const repeatTime = 50
let lastOpened = -Infinity

/** Opens the login page and tells it where the user came from. */
export function toLogin(query: Record<string, unknown> = {}) {
  if (Date.now() - lastOpened < repeatTime) return
  lastOpened = Date.now()
  const page = getCurrentPage()
  query.sourcePage = page ? addressOf(page) : ''
  pageStack.push(appendQueryStr('/pages/user/login/login', query))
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

export function setUserinfo(user: Partial<StoredUser>) {
  localStore.set('user', user)
  return user
}

/** The user's record as the backend has it now. */
export async function getUserInfoAsync(): Promise<Partial<StoredUser>> {
  if (!isLogin()) return {}
  const mark = loginMark()
  const reply = await $api.getUserInfo({})
  // Meanwhile the user may have logged out, or somebody else in.
  return reply?.code === 20000 && mark === loginMark() ? setUserinfo(reply.data ?? {}) : {}
}

/** The same for components. */
export const $auth = { isLogin, getUserinfo, push, run, without, withAuth }
