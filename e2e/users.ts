import type { Page } from '@playwright/test'
import { addAccount, signIn, type Account } from '../sample/accounts'
import { openStore } from './app'

let lastMobile = 13700137000

/** A user whom no other test knows. */
export function newUser() {
  const mobile = String(++lastMobile)
  return { mobile, password: 'old12345', account: addAccount(mobile, 'old12345') }
}

/** The app finds the user logged in at its next step. */
export function storeLogin(page: Page, { account }: { account: Account }) {
  const { token, user } = signIn(account)
  return page.evaluate(
    ([key, record]) => {
      localStorage.setItem('token', key!)
      localStorage.setItem('user', `json:${record}`)
    },
    [token, JSON.stringify(user)],
  )
}

/** The user has logged in when the app starts. */
export async function logIn(page: Page, user: { account: Account }) {
  await openStore(page)
  await storeLogin(page, user)
}
