import type { Page } from '@playwright/test'
import { findAccount, signIn } from '../sample/accounts'
import { appPage, expect, openPage, test, topPage } from './app'
import { logIn, newUser } from './users'

const settings = '/pages/user/setting/setting'

/** The page of the site that the app shows on top. */
const hosted = (page: Page) => topPage(page).frameLocator('iframe')

const stored = (page: Page, key: string) => page.evaluate((name) => localStorage.getItem(name), key)

async function openSettings(page: Page) {
  const user = newUser()
  await logIn(page, user)
  await openPage(page, settings)
  return user
}

async function openAccount(page: Page) {
  const user = await openSettings(page)
  await page.getByRole('button', { name: '账户设置' }).click()
  return user
}

async function expectLoggedOut(page: Page) {
  await expect(appPage(page, 'pages/me/me')).toBeVisible()
  expect(await stored(page, 'token')).toBeNull()
  expect(await stored(page, 'user')).toBeNull()
}

test('a logout forgets the user and leads to the me tab', async ({ page }) => {
  await openSettings(page)
  await page.getByRole('button', { name: '退出登录' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expectLoggedOut(page)
})

test('a double tap opens a question and does not answer it', async ({ page }) => {
  await openSettings(page)
  const { x, y, width, height } = (await page.getByRole('button', { name: '退出登录' }).boundingBox())!
  // Where the dialog will have its button.
  const tap = () => page.touchscreen.tap(x + width / 2 + 24, y + height / 2)
  // However busy this machine is, no time passes between the taps.
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 1000)
  await tap()
  await expect(page.getByRole('dialog')).toBeVisible()
  await tap()
  await page.clock.resume()
  await page.getByRole('button', { name: '取消' }).tap()
  await expect(page.getByRole('dialog')).toBeHidden()
  expect(await stored(page, 'token')).not.toBeNull()
})

test('what a user had open is closed when somebody else logs in', async ({ page }) => {
  await openSettings(page)
  await page.waitForLoadState('networkidle')
  await page.evaluate(() => localStorage.setItem('token', 'expired'))
  await page.getByRole('button', { name: '账户设置' }).click()
  const { mobile, password } = newUser()
  const login = appPage(page, 'pages/user/login/login')
  await login.getByRole('button', { name: '密码登录' }).click()
  await login.getByPlaceholder('请输入手机号码').fill(mobile)
  await login.getByPlaceholder('请输入密码').fill(password)
  await login.getByRole('button', { name: '登 录' }).click()
  await login.getByRole('button', { name: '同意' }).click()
  await expect(page.getByText('登录成功')).toBeVisible()
  await expect(topPage(page)).toHaveAttribute('data-page', 'pages/index/index')
  await expect(appPage(page, 'pages/user/setting/setting')).toHaveCount(0)
})

test('an account is deleted once the user means it', async ({ page }) => {
  const { mobile } = await openAccount(page)
  const cancel = () => hosted(page).getByRole('button', { name: '注销账号' }).click()
  await cancel()
  await hosted(page).getByRole('button', { name: '手滑了' }).click()
  expect(findAccount(mobile)).toBeDefined()
  await cancel()
  await hosted(page).getByRole('button', { name: '确认注销' }).click()
  await expectLoggedOut(page)
  expect(findAccount(mobile)).toBeUndefined()
})

test('a new nickname shows on every page about the user', async ({ page }) => {
  await openAccount(page)
  await hosted(page).getByRole('button', { name: '个人信息' }).click()
  await expect(hosted(page).getByText(/^137\*{4}\d{4}$/)).toBeVisible()
  await hosted(page).getByRole('button', { name: '昵称' }).click()
  const field = hosted(page).getByPlaceholder('请输入昵称')
  await field.fill('听 潮 的人')
  await expect(field).toHaveValue('听潮的人')
  await hosted(page).getByRole('button', { name: '提交' }).click()
  await expect(hosted(page).getByText('修改成功')).toBeVisible()
  const row = () => hosted(page).getByRole('button', { name: '昵称 听潮的人' })
  await expect(row()).toBeVisible()
  // Back past the form to the page from which it was opened.
  await page.goBack()
  await expect(hosted(page).getByPlaceholder('请输入昵称')).toHaveValue('听潮的人')
  await page.goBack()
  await expect(row()).toBeVisible()
})

test('WeChat is bound in the mini program, which the user reads once', async ({ page }) => {
  await openAccount(page)
  await hosted(page).getByRole('button', { name: '个人信息' }).click()
  await hosted(page).getByRole('button', { name: '微信号 未绑定' }).click()
  await hosted(page).getByRole('button', { name: '绑定，返回澜汐', exact: true }).click()
  const done = hosted(page).getByText('绑定成功')
  await expect(done).toBeVisible()
  await expect(hosted(page).getByRole('button', { name: '微信号 微信用户' })).toBeVisible()
  await expect(done).toBeHidden()
  await hosted(page).getByRole('button', { name: '昵称' }).click()
  await expect(hosted(page).getByPlaceholder('请输入昵称')).toBeVisible()
  await page.goBack()
  await page.waitForTimeout(500)
  await expect(done).toBeHidden()

  await hosted(page).getByRole('button', { name: '微信号 微信用户' }).click()
  await hosted(page).getByRole('button', { name: '确定' }).click()
  await expect(hosted(page).getByRole('button', { name: '微信号 未绑定' })).toBeVisible()
})

test('a permission granted in the system settings shows at once', async ({ page }) => {
  await openPage(page, '/pages/user/setting/privacy/authority')
  await page.getByRole('button', { name: '相机权限 去设置' }).click()
  await page.getByRole('button', { name: '允许' }).click()
  const system = page.locator('.phone-overlay')
  await system.getByRole('group', { name: '相机' }).getByRole('button', { name: '允许' }).click()
  await page.goBack()
  await expect(page.getByRole('button', { name: '相机权限 已允许访问' })).toBeVisible()
  await expect(page.getByRole('button', { name: '相册权限 去设置' })).toBeVisible()
})

test('a login elsewhere ends this one on the next hosted page', async ({ page }) => {
  const { account } = await openSettings(page)
  await page.waitForLoadState('networkidle')
  signIn(account)
  await page.getByRole('button', { name: '账户设置' }).click()
  await expect(page.getByText('该账号已在其他设备上登录')).toBeVisible()
  expect(await stored(page, 'token')).toBeNull()
})
