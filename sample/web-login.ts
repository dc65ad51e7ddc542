import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { renderSVG } from 'uqr'
import type { Account } from './accounts'
import { samplePage } from './sample-page'
import { ShortLived } from './short-lived'

interface WebLogin {
  scannedBy: Set<Account>
  /** Who is logged in on the web site. */
  account?: Account
}

const codes = new ShortLived<WebLogin>(2)

function newWebLoginCode() {
  const code = `lx${randomUUID()}`
  codes.set(code, { scannedBy: new Set() })
  return code
}

/** The first call of a user says that the code was scanned, the second one confirms the login. */
export function useWebLoginCode(code: string, account: Account) {
  const login = codes.get(code)
  if (!login || login.account) return '二维码已失效'
  if (login.scannedBy.has(account)) login.account = account
  else login.scannedBy.add(account)
  return undefined
}

function stateOf(code: string) {
  const login = codes.get(code)
  if (!login) return '二维码已失效，请刷新页面'
  if (login.account) return `${login.account.user.nickName} 已登录`
  return login.scannedBy.size ? '扫描成功，请在手机上确认登录' : '请用澜汐扫一扫登录'
}

const follow = `
setInterval(async () => {
  const state = document.querySelector('p')
  state.textContent = await (await fetch('/api/sample/qr/state?code=' + state.dataset.code)).text()
}, 1000)`

/** The service's web site: whoever opens it logs in first. */
export const webLogin = new Hono()
  .get('/web/', (context) => {
    const code = newWebLoginCode()
    return context.html(
      samplePage(
        '澜汐网页版登录',
        html`${raw(renderSVG(code))}
          <p data-code="${code}">${stateOf(code)}</p>`,
        follow,
      ),
    )
  })
  .get('/api/sample/qr/state', (context) => context.text(stateOf(context.req.query('code') ?? '')))
