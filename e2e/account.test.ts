import type { BrowserContext, Page } from '@playwright/test'
import { trials } from '../sample/world/trials'
import { appPage, expect, openPage, test } from './app'
import { receiveCode } from './sms'
import { logIn, newUser } from './users'

const home = 'pages/index/index'
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()

const waysToNewPassword: [
  name: string,
  steps: (page: Page, user: ReturnType<typeof newUser>) => Promise<void>,
][] = [
  [
    'forgotten',
    async (page, { mobile }) => {
      await openPage(page, '/pages/user/login/login')
      await tap(page, '密码登录')
      await page.getByPlaceholder('请输入手机号码').fill(mobile)
      await tap(page, '忘记密码')
      await appPage(page, 'pages/user/login/forget').getByRole('button', { name: '获取验证码' }).click()
      const code = await receiveCode(page)
      await page.getByPlaceholder('请输入验证码').fill(code)
      await page.getByPlaceholder(/^新密码/).fill('new12345')
      await tap(page, '完成并登录')
      await expect(page.getByText('登录成功')).toBeVisible()
      await expect(appPage(page, home)).toBeVisible()
    },
  ],
  [
    'changed',
    async (page, user) => {
      await logIn(page, user)
      await openPage(page, '/pages/user/modifyPasswd/modifyPasswd')
      await page.getByPlaceholder('新密码').fill('new12345')
      await expect(page.getByPlaceholder('手机号')).toHaveCount(0)
      await tap(page, '获取验证码')
      await page.getByPlaceholder('请输入验证码').fill(await receiveCode(page))
      await tap(page, '设置/修改密码')
      await expect(appPage(page, 'pages/me/me')).toBeVisible()
    },
  ],
]

for (const [name, steps] of waysToNewPassword)
  test(`a ${name} password is replaced: the old one fails, the new one works`, async ({ page, request }) => {
    const user = newUser()
    await steps(page, user)
    const logInWith = async (password: string) =>
      (await request.post('/api/loginByPass', { form: { mobile: user.mobile, password } })).json()
    expect(await logInWith(user.password)).toMatchObject({ code: 8888 })
    expect(await logInWith('new12345')).toMatchObject({ code: 20000 })
  })

for (const address of ['/pages/user/login/smscode?phoneNumber=', '/pages/user/smsCode/smsCode?mobile='])
  test(`the last digit of an SMS code logs in on ${address}`, async ({ page }) => {
    const { mobile } = newUser()
    await page.clock.install()
    await openPage(page, address + mobile)
    const field = page.getByLabel(/^(请输入)?验证码$/)
    await field.waitFor()
    // The second page counts from its start, since a code was sent before it opened.
    await page.clock.runFor(61_000)
    await tap(page, '重新获取')
    const code = await receiveCode(page)
    const wrong = code === '000000' ? '111111' : '000000'
    await field.fill(wrong)
    await expect(page.getByText('验证码不正确')).toBeVisible()
    await field.fill(code)
    await expect(appPage(page, home)).toBeVisible()
    await expect.poll(() => page.evaluate(() => localStorage.getItem('user'))).toContain(mobile)
  })

/** The web site's login page, and a picture of its code for the scanner. */
async function openSite(context: BrowserContext) {
  const site = await context.newPage()
  await site.goto('/web/')
  const buffer = await site.locator('svg').screenshot()
  return { site, picture: { name: 'code.png', mimeType: 'image/png', buffer } }
}

const answerSystem = (page: Page) =>
  page.locator('.phone-overlay').getByRole('button', { name: '允许' }).click()

test('a scanned code logs the user in on the web site', async ({ page, context }) => {
  await logIn(page, newUser())
  const { site, picture } = await openSite(context)

  await page.goto('/?type=scanQRcode')
  await tap(page, '允许')
  await answerSystem(page)
  await page.locator('input[type=file]').setInputFiles(picture)
  await expect(page.getByText('澜汐网站登录确认')).toBeVisible()
  await expect(site.getByText('扫描成功，请在手机上确认登录')).toBeVisible()
  await tap(page, '登录')
  await expect(page.getByText('登录成功')).toBeVisible()
  await expect(appPage(page, home)).toBeVisible()
  await expect(site.getByText('已登录')).toBeVisible()
})

test('a code that the user has not scanned is of no use in a link', async ({ page, context }) => {
  const { site, picture } = await openSite(context)
  const qrCode = await site.locator('[data-code]').getAttribute('data-code')
  await logIn(page, newUser())
  await openPage(page, `/pages/user/login/loginQrCodeAuth?qrCode=${qrCode}`)
  await expect(page.getByRole('alert')).toHaveText('登录确认已失效，请重新扫码登录')
  await tap(page, '重新扫码登录')
  await answerSystem(page)
  await page.locator('input[type=file]').setInputFiles(picture)
  await expect(appPage(page, 'pages/user/login/loginQrCodeAuthRe')).toContainText('澜汐网站登录确认')
})

test('the identity check is cancelled while the phone drops the app, fails in a tab of its own, and succeeds', async ({
  page,
  context,
}) => {
  await logIn(page, newUser())
  await openPage(page, '/pages/query/company/index/index')
  await page.locator('input').first().fill(trials.faceCheck)
  await page.keyboard.press('Enter')
  await page.getByText(trials.faceCheck).last().click()
  await expect(page.getByText('检测到您的账号存在异常登录的情况')).toBeVisible()
  await tap(page, '前往验证')
  await tap(page, '同意')

  const form = appPage(page, 'pages/tools/webviewNoTitle').frameLocator('iframe')
  const service = appPage(page, 'pages/tools/webview').frameLocator('iframe')
  async function fillIn() {
    await form.getByLabel('真实姓名').fill('黎样之')
    await form.getByLabel('证件号').fill('110101199003070038')
    await form.getByRole('button', { name: '下一步' }).click()
  }
  async function openInBrowser() {
    const opened = context.waitForEvent('page')
    await page.getByRole('button', { name: '在浏览器中打开' }).click()
    return opened
  }
  await fillIn()
  await form.getByRole('button', { name: '允许' }).click()

  await expect(appPage(page, 'pages/tools/webview').locator('iframe')).toHaveAttribute('allow', /camera/)
  const first = await openInBrowser()
  await page.goto('about:blank')
  await first.getByRole('button', { name: '取消核验' }).click()
  await expect(first.getByText('核验已结束，请回到澜汐')).toBeVisible()
  await page.goBack()
  await expect(form.getByLabel('真实姓名')).toBeVisible()
  await expect(appPage(page, 'pages/tools/webview')).toHaveCount(0)
  await fillIn()
  const tab = await openInBrowser()
  await tab.getByRole('button', { name: '不是本人' }).click()
  await expect(tab.getByText('核验已结束，请回到澜汐')).toBeVisible()
  await expect(page.getByText('人脸核验未通过')).toBeVisible()
  await expect(appPage(page, 'pages/tools/webview')).toHaveCount(0)
  await form.getByRole('button', { name: '下一步' }).click()
  await service.getByRole('button', { name: '通过核验' }).click()
  await expect(page.getByText('验证成功')).toBeVisible()
  await expect(appPage(page, home)).toBeVisible()
  await expect(page.locator('[data-page]')).toHaveCount(1)
})
