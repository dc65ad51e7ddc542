import type { Page } from '@playwright/test'
import { appPage, expect, openPage, test, topPage } from './app'
import { logIn, newUser } from './users'

const home = 'pages/index/index'
const about = 'pages/user/aboutLX/aboutLX'
const login = 'pages/user/login/login'
const webView = 'pages/tools/webviewNoTitle'

/** Drags a finger from the left edge across the screen. */
async function swipeBack(page: Page) {
  const phone = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...at: number[]) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints: at.map((x) => ({ x, y: 400 })) })
  await touch('touchStart', 5)
  for (const x of [60, 120, 180, 240]) await touch('touchMove', x)
  await touch('touchEnd')
}

test('a swipe closes pages, hosted ones too, but not the login', async ({ page }) => {
  await page.goto('/')
  const hosted = `${new URL(page.url()).origin}/h5/pages/user/setting/privacy/index`
  await openPage(page, `/${login}`, `/${about}`, `/${webView}?url=${encodeURIComponent(hosted)}`)
  await expect(topPage(page).frameLocator('iframe').getByText('用户基本信息')).toBeVisible()
  await swipeBack(page)
  await expect(appPage(page, about)).toBeVisible()
  await swipeBack(page)
  await expect(appPage(page, login)).toBeVisible()
  await swipeBack(page)
  await page.waitForTimeout(500)
  await expect(appPage(page, login)).toBeVisible()
})

test('pressing back twice in a row closes two pages', async ({ page }) => {
  await openPage(page, '/pages/user/cancel/cancel', `/${login}`, `/${about}`)
  await expect(appPage(page, about)).toBeVisible()
  await page.evaluate(async () => {
    history.back()
    await new Promise((done) => setTimeout(done, 60))
    history.back()
  })
  await expect(appPage(page, 'pages/user/cancel/cancel')).toBeVisible()
  await page.reload()
  await expect(appPage(page, 'pages/user/cancel/cancel')).toBeVisible()
  await page.goBack()
  await expect(appPage(page, home)).toBeVisible()
})

test('back is meant for an open dialog, not for the page below, hosted or not', async ({ page }) => {
  const settings = 'pages/user/setting/setting'
  await logIn(page, newUser())
  await openPage(page, `/${settings}`)
  await page.getByRole('button', { name: '退出登录' }).click()
  await expect(page.getByText('是否退出登录')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('是否退出登录')).toBeHidden()
  await expect(appPage(page, settings)).toBeVisible()

  await page.getByRole('button', { name: '账户设置' }).click()
  const hosted = appPage(page, webView).first().frameLocator('iframe')
  await hosted.getByRole('button', { name: '注销账号' }).click()
  const answer = hosted.getByRole('button', { name: '手滑了' })
  await expect(answer).toBeVisible()
  await page.goBack()
  await expect(answer).toBeHidden()
  await page.goBack()
  await expect(appPage(page, settings)).toBeVisible()
})

test('the keyboard follows the pages, out of a hosted one and back into it', async ({ page }) => {
  const button = (name: string) => topPage(page).frameLocator('iframe').getByRole('button', { name })
  await openPage(page, '/pages/user/setting/setting')
  await page.getByRole('button', { name: '隐私管理' }).press('Enter')
  await button('隐私政策').press('Enter')
  await expect(page).toHaveTitle('隐私政策')
  await page.keyboard.press('Tab')
  await expect(button('返回')).toBeFocused()
  await page.goBack()
  await expect(page).toHaveTitle('隐私管理')
  await page.keyboard.press('Shift+Tab')
  await page.keyboard.press('Tab')
  await expect(button('隐私政策')).toBeFocused()
})

/** Keeps the reply to a call back until somebody lets it go. */
async function holdReply(page: Page, path: string) {
  let letGo = () => {}
  const isFree = new Promise<void>((done) => (letGo = done))
  await page.route(path, async (route) => {
    await isFree
    await route.continue()
  })
  const asked = page.waitForRequest(path)
  return { asked, letGo }
}

for (const [address, button] of [
  ['/pages/monitor/add', '直接监控'],
  ['/pages/query/fixedAssets/search', '直接查询'],
])
  test(`whoever goes back while a name is checked gets nothing of ${button}`, async ({ page }) => {
    const { account } = newUser()
    await logIn(page, { account })
    await openPage(page, address!)
    await topPage(page).getByPlaceholder('请输入企业名称').fill('杭州无名电子有限公司')
    await page.keyboard.press('Enter')
    const { asked, letGo } = await holdReply(page, '**/verifyKeywords?*')
    await topPage(page).getByRole('button', { name: button }).tap()
    await asked
    await page.goBack()
    await expect(appPage(page, home)).toBeVisible()
    letGo()
    await page.waitForResponse('**/verifyKeywords?*')
    await page.waitForTimeout(500)
    await expect(page.locator('[data-page]')).toHaveCount(1)
    expect([account.monitors, account.queries]).toEqual([[], []])
  })

test('back on the home page asks at once, also while a tile is checked, and whoever stays gets its page', async ({
  page,
}) => {
  const { asked, letGo } = await holdReply(page, '**/checkHistoryGuest')
  await page.goto('/')
  await asked
  await page.getByRole('button', { name: /^查风险/ }).tap()
  await expect(page.getByText('查询中')).toBeVisible()
  await page.goBack()
  await page.getByRole('button', { name: '取消' }).tap()
  letGo()
  await expect(appPage(page, 'pages/query/riskAssessment/index')).toBeVisible()
})

test('a tap stays in the app when the history of its tab is full', async ({ page }) => {
  const historyLimit = 50
  for (let visit = 0; visit < historyLimit; visit++) await page.goto(`/static/icons/logo.svg?${visit}`)
  await openPage(page, `/${about}`)
  await page.waitForLoadState('networkidle')
  await page.evaluate(() => document.body.setAttribute('data-first', ''))
  await appPage(page, about).click()
  await page.waitForTimeout(500)
  await expect(page.locator('body')).toHaveAttribute('data-first')
})

test('a page of the site that was opened alone can be left', async ({ page }) => {
  await page.goto('/static/icons/logo.svg')
  await page.goto(`/h5/${about}`)
  await appPage(page, about).click()
  await page.goBack()
  await expect(page).toHaveURL(/logo\.svg$/)

  await page.goto(`/h5/${about}`)
  await page.getByRole('button', { name: '返回' }).click()
  await expect(appPage(page, home)).toBeVisible()
  await page.goto('/h5/')
  await expect(appPage(page, home)).toBeVisible()
})

test('links followed on an outside page are not in the way once it has closed', async ({ page, context }) => {
  await context.route('https://outside.example/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: `<a href="${route.request().url()}/next">next</a>` }),
  )
  await openPage(page, `/pages/tools/webview?url=${encodeURIComponent('https://outside.example/start')}`)
  const outside = page.frameLocator('[data-page="pages/tools/webview"] iframe')
  // The browser drops taps on a frame until it has painted what came last.
  const hasPainted = () => performance.getEntriesByName('first-contentful-paint').length > 0
  for (const step of [1, 2]) {
    await expect.poll(() => outside.locator('body').evaluate(hasPainted)).toBe(true)
    await outside.getByText('next').click()
    await expect
      .poll(() => page.frames().some((frame) => frame.url().split('/next').length > step))
      .toBe(true)
  }
  await page.getByRole('button', { name: '返回' }).click()
  await expect(appPage(page, home)).toBeVisible()

  await page.getByText('立即登录').first().click()
  await expect(appPage(page, login)).toBeVisible()
  await page.goBack()
  await expect(appPage(page, login)).toHaveCount(0)
})
