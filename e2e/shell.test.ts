import type { Frame, Page } from '@playwright/test'
import { appPage, expect, openPage, test } from './app'

const home = 'pages/index/index'
const webView = 'pages/tools/webviewNoTitle'
/** A page of the site that the app always shows in its web view. */
const hosted = '/pages/user/setting/privacy/index?type=none'

async function openHosted(page: Page) {
  await openPage(page, `/${webView}?url=${encodeURIComponent(`${new URL(page.url()).origin}/h5${hosted}`)}`)
  await expect(page.frameLocator('[data-page] iframe').locator('[data-page]')).toBeVisible()
  return page.frames().find((frame) => frame.url().includes('/h5/pages/user/'))!
}

const post = (frame: Frame, message: object) =>
  frame.evaluate((data) => parent.postMessage({ type: 'web-view-message', data }, location.origin), message)

const stored = (page: Page, key: string) => page.evaluate((name) => localStorage.getItem(name), key)

test.beforeEach(async ({ page }) => {
  await page.goto('/')
  await expect(appPage(page, home)).toBeVisible()
})

test('tabs switch, and a page that closes leaves the one below as it was', async ({ page }) => {
  for (const name of ['查老板', '找客户', '我的', '首页'])
    await page.getByRole('navigation').getByText(name, { exact: true }).last().click()
  const scroller = appPage(page, home).locator('.page-scroller')
  await expect(scroller).toBeVisible()
  await expect.poll(() => scroller.evaluate((area) => area.scrollHeight > area.clientHeight + 300)).toBe(true)
  await scroller.evaluate((area) => area.scrollTo(0, 240))
  await page.getByText('立即登录').first().click()
  await expect(appPage(page, 'pages/user/login/login')).toBeVisible()
  await page.goBack()
  await expect(appPage(page, 'pages/user/login/login')).toHaveCount(0)
  expect(await scroller.evaluate((area) => area.scrollTop)).toBe(240)
})

test('back on the only page asks before it leaves', async ({ page }) => {
  await page.goBack()
  await expect(page.getByText('是否退出澜汐应用吗？')).toBeVisible()
  await page.getByRole('button', { name: '取消' }).click()
  await expect(page.getByText('是否退出澜汐应用吗？')).toBeHidden()
  await expect(appPage(page, home)).toBeVisible()
})

test('without a network, a tab that did not open leads back, and the app can be left', async ({
  page,
  context,
}) => {
  const loaded = () => page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name))
  await expect.poll(loaded).toContainEqual(expect.stringContaining('quit-screen'))
  await context.setOffline(true)
  await page.getByRole('navigation').getByText('我的', { exact: true }).last().click()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(appPage(page, home)).toBeVisible()
  await page.goBack()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('已退出')).toBeVisible()
})

test('an unknown page says so and leads back', async ({ page }) => {
  await openPage(page, '/pages/no/such/page')
  await expect(page.getByText('这个页面还没有开放')).toBeVisible()
  await page.getByRole('button', { name: '返回' }).last().click()
  await expect(appPage(page, home)).toBeVisible()
})

test('a hosted page stands in its frame, and its messages reach the app', async ({ page }) => {
  const frame = await openHosted(page)
  expect(frame.url()).not.toContain('type=')

  await post(frame, { type: 'risk_orderNo', data: 'R1' })
  await expect.poll(() => stored(page, 'risk_orderNo')).toBe('R1')

  await page.evaluate(() => localStorage.setItem('token', 'T'))
  await post(frame, { type: 'logout' })
  await expect(appPage(page, 'pages/me/me')).toBeVisible()
  expect(await stored(page, 'token')).toBeNull()
})

test('a hosted page opens and closes pages of the app', async ({ page }) => {
  const frame = await openHosted(page)
  const send = (message: object) =>
    frame.evaluate((data) => parent.postMessage(data, location.origin), message)
  await send({ type: 'web-view-open', navigation: { kind: 'push', url: '/pages/user/cancel/cancel' } })
  await expect(appPage(page, 'pages/user/cancel/cancel')).toBeVisible()
  await page.goBack()
  await expect(appPage(page, 'pages/user/cancel/cancel')).toHaveCount(0)
  await send({ type: 'web-view-open', navigation: { kind: 'push', url: 'javascript:alert(1)' } })
  await send({ type: 'web-view-back', delta: 1 })
  await expect(appPage(page, webView)).toHaveCount(0)
  await expect(appPage(page, home)).toBeVisible()
})

test('a login on another device brings the user home with a notice', async ({ page }) => {
  const frame = await openHosted(page)
  await post(frame, { type: 'otherDevicesAuth' })
  await expect(page.getByText('该账号已在其他设备上登录')).toBeVisible()
})

test('nobody else is heard', async ({ page }) => {
  await openHosted(page)
  await page.evaluate(() => {
    const message = { type: 'web-view-message', data: { type: 'risk_orderNo', data: 'BAD' } }
    // From the app's own window, and from a frame that the app did not open.
    window.postMessage(message, location.origin)
    const stranger = document.createElement('iframe')
    stranger.srcdoc = `<script>parent.postMessage(${JSON.stringify(message)}, '*')</script>`
    document.body.append(stranger)
  })
  await page.waitForTimeout(500)
  expect(await stored(page, 'risk_orderNo')).toBeNull()
})

test("an outside page can't take the app's place", async ({ page, context }) => {
  await context.route('https://outside.example/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<a href="/other" target="_top">next</a>' }),
  )
  await openPage(page, `/pages/tools/webview?url=${encodeURIComponent('https://outside.example/')}`)
  await page.frameLocator('[data-page="pages/tools/webview"] iframe').getByText('next').click()
  await page.waitForTimeout(500)
  await expect(appPage(page, 'pages/tools/webview')).toBeVisible()
})

test('a page that went with an older build opens after a new start', async ({ page, context }) => {
  await page.waitForLoadState('networkidle')
  let hasRestarted = false
  await context.route('**/assets/**', (route) =>
    hasRestarted ? route.continue() : route.fulfill({ status: 404 }),
  )
  await context.route(/:\d+\/$/, (route) => {
    hasRestarted ||= route.request().isNavigationRequest()
    return hasRestarted
      ? route.continue()
      : route.fulfill({ body: '<script type="module" src="/assets/newer.js"></script>' })
  })
  await page.getByText('立即登录').first().click()
  await expect(page.getByRole('button', { name: '密码登录' })).toBeVisible()
})

test('a page that does not load says so and can be tried again', async ({ page, context }) => {
  await context.route('**/h5/**', (route) => route.abort())
  await openPage(page, `/${webView}?url=${encodeURIComponent(`${new URL(page.url()).origin}/h5${hosted}`)}`)
  await expect(page.getByText('没有加载成功')).toBeVisible({ timeout: 15_000 })
  await context.unroute('**/h5/**')
  await page.getByRole('button', { name: '重新加载' }).click()
  await expect(page.frameLocator('[data-page] iframe').locator('[data-page]')).toBeVisible()
})
