import { randomUUID } from 'node:crypto'
import type { LoginData, StoredUser } from '../src/api/account'
import type { MonitorItem } from '../src/api/monitoring'
import type { Favourite, FavouriteGroup, QueryHistoryRecord } from '../src/api/favourites'

/** What the sample backend knows of one user, for as long as it runs. */
export interface Account {
  user: StoredUser
  password: string
  /** The one token that is valid; a login elsewhere replaces it. */
  token?: string
  /** Tokens that a later login replaced. */
  replacedTokens: Set<string>
  groups: Omit<FavouriteGroup, 'count'>[]
  favourites: Favourite[]
  monitors: MonitorItem[]
  /** Newest first. */
  queries: QueryHistoryRecord[]
  /** Addresses that received exports, and the days on which exports were made. */
  exportEmails: string[]
  exportDays: string[]
}

export const sampleAccount = {
  mobile: '13800138000',
  password: 'lanxi2026',
  unionid: 'weixin-sample',
  appleId: 'apple-sample',
}

export const accounts: Account[] = []
let lastId = 1023

export function addAccount(mobile: string, password = '') {
  const id = ++lastId
  const account: Account = {
    user: {
      id,
      mobile,
      nickName: `澜汐用户${mobile.slice(-4)}`,
      email: '',
      inviteCode: `LX${id}`,
      canShare: true,
    },
    password,
    replacedTokens: new Set(),
    groups: [{ id: '1', groupName: '默认分组' }],
    favourites: [],
    monitors: [],
    queries: [],
    exportEmails: [],
    exportDays: [],
  }
  accounts.push(account)
  return account
}

const { mobile, password, unionid, appleId } = sampleAccount
Object.assign(addAccount(mobile, password).user, { unionid, appleId })

export const findAccount = (value: string, key: 'mobile' | 'unionid' | 'appleId' = 'mobile') =>
  accounts.find(({ user }) => value && user[key] === value)

export const removeAccount = (account: Account) => void accounts.splice(accounts.indexOf(account), 1)

/** Signs the account in on this device and out everywhere else. */
export function signIn(account: Account, userState = '1'): LoginData {
  if (account.token) account.replacedTokens.add(account.token)
  account.token = randomUUID()
  return { token: account.token, user: account.user, userState }
}

/** Signs a phone number in whose owner is proven; an unknown number becomes a new account. */
export function signInOrRegister(mobile: string): LoginData {
  const known = findAccount(mobile)
  return known ? signIn(known) : signIn(addAccount(mobile), '0')
}

export const accountOf = (token: string) => accounts.find((account) => token && account.token === token)

export const wasReplaced = (token: string) => accounts.some((account) => account.replacedTokens.has(token))
