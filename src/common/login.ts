import type { LoginData, StoredUser } from '@/api/account'
import { globalData } from './global-data'
import { localStore } from '@/platform/local-store'

const loginKeys = ['user', 'token', 'userState']

/** Only a stored token makes a login. */
export const isLogin = () => Boolean(localStore.get('token'))

export const storedToken = () => localStore.get('token')

export const storedUser = (): Partial<StoredUser> => localStore.get<StoredUser>('user') || {}

/** Changes with every login and logout. What was asked before the change says nothing about the login after it. */
export const loginMark = () => localStore.get('login_mark')

function changeMark() {
  localStore.set('login_mark', `${Date.now()}-${Math.random().toString(36).slice(2)}`)
}

/** What stays on the phone after a logout for the same user alone. */
const keysOfUser = ['export_email', 'risk_orderNo', 'currentCompanyDetail']

function cleanUpFor(user: StoredUser) {
  const id = String(user.id)
  if (localStore.get('last_user') !== id) for (const key of keysOfUser) localStore.remove(key)
  localStore.set('last_user', id)
}

export function storeLogin({ user, token }: Pick<LoginData, 'user' | 'token'>) {
  changeMark()
  cleanUpFor(user)
  localStore.set('user', user)
  localStore.set('token', token)
  globalData.token = token
  localStore.set('userState', '1')
}

export function forgetLogin(keys = loginKeys) {
  changeMark()
  globalData.token = ''
  for (const key of keys) localStore.remove(key)
}
