import type { LoginData, StoredUser } from '@/api/account'
import { localStore } from '@/platform/local-store'
import { globalData } from './global-data'
import { plusStatistic } from './statistics'
import { withTexts } from './texts'

const loginKeys = ['user', 'token', 'userState']

/** Only a stored token makes a login. */
export const isLogin = () => Boolean(localStore.get('token'))

export const storedToken = () => localStore.get('token')

export const storedUser = (): Partial<StoredUser> =>
  withTexts<Partial<StoredUser>>(localStore.get<StoredUser>('user') || {}, ['id'])

/** Changes with every login and logout. What was asked before the change says nothing about the login after it. */
export const loginMark = () => localStore.get('login_mark')

function changeMark() {
  localStore.set('login_mark', `${Date.now()}-${Math.random().toString(36).slice(2)}`)
}

/** What stays on the phone after a logout for the same user alone. */
const keysOfUser = ['export_email', 'risk_orderNo', 'currentCompanyDetail', 'searchList']

function cleanUpFor(user: StoredUser) {
  const id = String(user.id)
  if (localStore.get('last_user') !== id) for (const key of keysOfUser) localStore.remove(key)
  localStore.set('last_user', id)
}

export function storeLogin({
  user,
  token,
  userState,
}: Pick<LoginData, 'user' | 'token'> & Partial<LoginData>) {
  if (userState === '0') plusStatistic('login', { click_steps: '新用户注册成功' })
  changeMark()
  cleanUpFor(user)
  localStore.set('user', user)
  localStore.set('token', token)
  globalData.token = token
  localStore.set('userState', '1')
}

/** Keeps what the backend has renewed of a login. False when that login has ended since the given mark. */
export function renewLogin(mark: string, { token, user }: Partial<LoginData>) {
  if (mark !== loginMark()) return false
  if (token) localStore.set('token', token)
  if (user) localStore.set('user', user)
  return true
}

export function forgetLogin(keys = loginKeys) {
  // A guest has nothing to forget, and may be logging in right now.
  if (isLogin()) changeMark()
  globalData.token = ''
  for (const key of keys) localStore.remove(key)
}

/** Forgets a deleted account with all that the phone kept for it. */
export function forgetAccount() {
  const listEnd = `_${storedUser().id}`
  const lists = localStore.keys().filter((key) => key.endsWith(listEnd))
  forgetLogin([...loginKeys, ...keysOfUser, ...lists])
}
