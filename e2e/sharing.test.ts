import type { Page } from '@playwright/test'
import { appPage, expect, openPage, test, topPage } from './app'
import { logIn, newUser } from './users'

const company = '杭州珩渡智能装备股份有限公司'
const link = `/pages/share/detail/detail?appSign=S1&orderNo=N1&name=${encodeURIComponent(company)}`
const mark = (page: Page) => page.evaluate(() => localStorage.getItem('set_app_sign'))

test('a guest opens a shared company after logging in, and comes back to the home page', async ({ page }) => {
  await openPage(page, link)
  const login = appPage(page, 'pages/user/login/login')
  const { mobile, password } = newUser()
  await login.getByRole('button', { name: '密码登录' }).click()
  await login.getByPlaceholder('请输入手机号码').fill(mobile)
  await login.getByPlaceholder('请输入密码').fill(password)
  await login.getByRole('button', { name: '登 录' }).click()
  const created = page.waitForRequest(/company\/create/)
  await page.getByRole('button', { name: '同意', exact: true }).last().click()
  const request = await created
  expect(request.headers()['app-sign']).toBe('S1')
  expect(new URL(request.url()).searchParams.get('sourceOrderNo')).toBe('N1')
  await expect(topPage(page).frameLocator('iframe').getByRole('heading', { name: company })).toBeVisible()
  expect(await mark(page)).toBe('json:0')
  await page.reload()
  await page.goBack()
  await expect(topPage(page)).toHaveAttribute('data-page', 'pages/index/index')
})

test('the installed app opens a link that the browser hands it while it runs', async ({ page }) => {
  await page.addInitScript(() => {
    const setConsumer = (launch: unknown) => Object.assign(window, { launch })
    Object.defineProperty(window, 'launchQueue', { value: { setConsumer } })
  })
  await logIn(page, newUser())
  await page.goto('/')
  await page.evaluate((path) => {
    const { launch } = window as unknown as { launch: (params: { targetURL: string }) => void }
    launch({ targetURL: `${location.origin}/h5${path}` })
  }, link)
  await expect(topPage(page).getByRole('heading', { name: company })).toBeVisible()
})

test('a guest who does not log in ends on the home page', async ({ page }) => {
  await openPage(page, link)
  await expect(appPage(page, 'pages/user/login/login')).toBeVisible()
  await page.goBack()
  await expect(topPage(page)).toHaveAttribute('data-page', 'pages/index/index')
  expect(await mark(page)).toBe('json:0')
})
