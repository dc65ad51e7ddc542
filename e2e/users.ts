import type { Page } from '@playwright/test'
import { addAccount, signIn, type Account } from '../sample/accounts'
import { openStore } from './app'

let lastMobile = 13700137000

/** A user whom no other test knows. */
export function newUser() {
  const mobile = String(++lastMobile)
  return { mobile, password: 'old12345', account: addAccount(mobile, 'old12345') }
}

/** The user has logged in when the app starts. */
export async function logIn(page: Page, { account }: { account: Account }) {
  await openStore(page)
  const { token, user } = signIn(account)
  await page.evaluate(
    ([key, record]) => {
      localStorage.setItem('token', key!)
      localStorage.setItem('user', `json:${record}`)
    },
    [token, JSON.stringify(user)],
  )
}
