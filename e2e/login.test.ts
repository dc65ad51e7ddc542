import type { Page } from '@playwright/test'
import { sampleAccount } from '../sample/accounts'
import { appPage, expect, test } from './app'
import { receiveCode } from './sms'

const loginPage = 'pages/user/login/login'
const searchPage = 'pages/query/cpwsSearch/index'

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()

/** The keys of the phone's storage whose values hold a text. */
const holdersOf = (page: Page, text: string) =>
  page.evaluate(
    (secret) =>
      [localStorage, sessionStorage].flatMap((storage) =>
        Object.keys(storage).filter((key) => storage.getItem(key)!.includes(secret)),
      ),
    text,
  )

/** A guest who has been here before taps what now needs a login. */
async function tapAsGuest(page: Page, os = 'android') {
  await page.addInitScript((phone) => {
    localStorage.setItem('isHistoryGuest', '1')
    localStorage.setItem('LOCAL_STORAGE_PRIVACY_STATE', '{"timestamp":1}')
    localStorage.setItem('phone:os', phone)
  }, os)
  await page.goto('/')
  await page.getByText('查文书').click()
  await expect(appPage(page, loginPage)).toBeVisible()
}

/** The login page has gone, what the guest wanted has happened once, and the token stands in one place. */
async function expectToGoOn(page: Page) {
  await expect(page.getByText('登录成功')).toBeVisible()
  await expect(appPage(page, searchPage)).toBeVisible()
  await expect(appPage(page, loginPage)).toHaveCount(0)
  expect(await holdersOf(page, await page.evaluate(() => localStorage.getItem('token')!))).toEqual(['token'])
  await expect(page.locator('[data-page]')).toHaveCount(2)
}

async function logInByPassword(page: Page, password: string) {
  await page.getByPlaceholder('请输入手机号码').fill(sampleAccount.mobile)
  await page.getByPlaceholder('请输入密码').fill(password)
  await tap(page, '登 录')
}

test('a wrong password says why, and after the right one the guest goes on', async ({ page }) => {
  const logged: string[] = []
  page.on('console', (message) => logged.push(message.text()))
  await tapAsGuest(page)
  await tap(page, '密码登录')
  await logInByPassword(page, 'lanxi2025')
  await expect(page.getByText('服务协议及隐私保护')).toBeVisible()
  await tap(page, '同意')
  await expect(page.getByText('手机号或密码不正确')).toBeVisible()
  await expect(page.getByPlaceholder('请输入手机号码')).toHaveValue(sampleAccount.mobile)

  await logInByPassword(page, sampleAccount.password)
  await expectToGoOn(page)
  expect(await holdersOf(page, sampleAccount.password)).toEqual([])
  expect(logged.join()).not.toContain(sampleAccount.password)
})

test('a guest who wants to give feedback logs in and goes on', async ({ page }) => {
  await page.goto('/')
  await tap(page, '反馈问题')
  await tap(page, '密码登录')
  await logInByPassword(page, sampleAccount.password)
  await tap(page, '同意')
  await expect(appPage(page, 'pages/feedback/feedback')).toBeVisible()
})

test('a login that was closed drops what waited for it', async ({ page }) => {
  await tapAsGuest(page)
  await tap(page, '关闭')
  await expect(appPage(page, loginPage)).toHaveCount(0)
  await page.waitForTimeout(500)
  await expect(appPage(page, searchPage)).toHaveCount(0)
})

const ways: [name: string, os: string, steps: (page: Page) => Promise<void>][] = [
  [
    'WeChat',
    'android',
    async (page) => {
      await tap(page, '微信登录/注册')
      await tap(page, '同意')
      await tap(page, '同意，我是样例账号的用户')
    },
  ],
  [
    'WeChat and its mini program',
    'android',
    async (page) => {
      await tap(page, '微信登录/注册')
      await tap(page, '同意')
      await tap(page, '同意，我是新用户')
      await tap(page, '用新的手机号登录，返回澜汐')
    },
  ],
  [
    'one tap',
    'android',
    async (page) => {
      await tap(page, '一键登录/注册')
      await page.locator('.phone-overlay').getByRole('checkbox').check()
      await tap(page, '本机号码一键登录')
    },
  ],
  [
    'Apple and an SMS code',
    'ios',
    async (page) => {
      await tap(page, '苹果登录/注册')
      await tap(page, '同意')
      await tap(page, '同意，我是新用户')
      await tap(page, '其他绑定方式')
      await tap(page, '一键绑定')
      await tap(page, '其他绑定方式')
      await page.getByPlaceholder('请输入手机号码').fill('13900139000')
      await tap(page, '获取验证码')
      const code = await receiveCode(page)
      await expect(page.getByText('秒后重新获取')).toBeVisible()
      await page.getByPlaceholder('请输入验证码').fill(code)
      await tap(page, '绑 定')
    },
  ],
]

for (const [name, os, steps] of ways)
  test(`a guest logs in with ${name} and goes on`, async ({ page }) => {
    await tapAsGuest(page, os)
    await steps(page)
    await expectToGoOn(page)
  })

test('a login that another app slips in does not count', async ({ page, request }) => {
  const reply = await request.post('/api/loginByPass', { form: { ...sampleAccount } })
  const { data } = (await reply.json()) as { data: object }
  await tapAsGuest(page)
  await page.evaluate(
    (text) => {
      sessionStorage.setItem('launch_arguments', text)
      document.dispatchEvent(new Event('visibilitychange'))
    },
    encodeURIComponent(JSON.stringify({ state: '1', ...data })),
  )
  await page.waitForTimeout(500)
  await expect(appPage(page, loginPage)).toBeVisible()
  expect(await page.evaluate(() => localStorage.getItem('token'))).toBeNull()
})
