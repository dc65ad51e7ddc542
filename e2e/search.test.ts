import type { Page } from '@playwright/test'
import { sampleAccount } from '../sample/accounts'
import { appPage, expect, test, topPage } from './app'
import { logIn, newUser } from './users'

const searchPage = 'pages/query/company/index/index'
const hitName = '杭州珩渡智能装备股份有限公司'

const results = (page: Page) => page.locator('.results')
const company = (page: Page, name: string) => results(page).getByRole('heading', { name, exact: true })
const button = (page: Page, name: string) =>
  appPage(page, searchPage).getByRole('button', { name, exact: true })

async function openSearch(page: Page) {
  await page.goto('/')
  await appPage(page, 'pages/index/index')
    .getByRole('button', { name: '请输入企业名、人名等' })
    .first()
    .click()
  await expect(appPage(page, searchPage)).toBeVisible()
}

const type = (page: Page, text: string) => page.getByPlaceholder('请输入企业名、人名等').fill(text)

test('two characters find companies, which can be narrowed and opened', async ({ page }) => {
  await logIn(page, newUser())
  await openSearch(page)
  await type(page, '珩渡')
  await expect(company(page, hitName).locator('.hit')).toHaveText('珩渡')
  await expect(page.getByText('为您找到126条相关结果，已展示前100条')).toBeVisible()

  await button(page, '地区').click()
  await button(page, '浙江省').click()
  await button(page, '查看结果').click()
  await expect(page.getByText('已展示前')).toBeHidden()
  await expect(company(page, hitName)).toBeVisible()

  const last = results(page).locator('.name').nth(14)
  await expect(async () => {
    await results(page).evaluate((list) => list.scrollTo(0, list.scrollHeight))
    await expect(last).toBeVisible({ timeout: 200 })
  }).toPass()
  await last.scrollIntoViewIfNeeded()
  const name = await last.innerText()
  const place = await last.boundingBox()
  await last.click()
  await expect(page.frameLocator('[data-page] iframe').getByText(name).first()).toBeVisible()

  await page.goBack()
  await expect(last).toBeVisible()
  expect(await last.boundingBox()).toEqual(place)

  await page.reload()
  await expect(company(page, hitName)).toBeVisible()

  await button(page, '清空').click()
  await expect(button(page, '珩渡')).toBeVisible()
  await expect(appPage(page, searchPage).getByText(name)).toBeVisible()
})

test('a guest sees the first page, logs in and goes on where the list ended', async ({ page }) => {
  await openSearch(page)
  await type(page, '珩渡')
  await expect(results(page).locator('.name')).toHaveCount(10)
  await button(page, '立即登录').click()
  const login = appPage(page, 'pages/user/login/login')
  await login.getByRole('button', { name: '密码登录' }).click()
  await login.getByPlaceholder('请输入手机号码').fill(sampleAccount.mobile)
  await login.getByPlaceholder('请输入密码').fill(sampleAccount.password)
  await login.getByRole('button', { name: '登 录' }).click()
  await page.getByRole('button', { name: '同意', exact: true }).last().click()
  await expect(login).toHaveCount(0)
  await expect(results(page).locator('.name').nth(19)).toBeAttached()
  await expect(page.getByText('可查看更多企业')).toHaveCount(0)
})

test('a search that fails says so and can be tried again', async ({ page }) => {
  await openSearch(page)
  await page.route('**/api/newSearch', (route) => route.abort())
  await type(page, '珩渡')
  await expect(page.getByText('没有加载成功')).toBeVisible()
  await expect(page.getByText('没有找到')).toBeHidden()
  await page.unroute('**/api/newSearch')
  await button(page, '重新加载').click()
  await expect(company(page, hitName)).toBeVisible()
})

test('the first companies found go to an e-mail address', async ({ page }) => {
  await logIn(page, newUser())
  await openSearch(page)
  await type(page, '珩渡')
  await button(page, '导出数据').click()
  await button(page, '立即导出').click()
  await page.getByPlaceholder('请输入接收数据文件的邮箱').fill('nobody')
  await button(page, '生成发送').click()
  await expect(page.getByText('请输入正确的邮箱')).toBeVisible()
  await page.getByPlaceholder('请输入接收数据文件的邮箱').fill('a@example.com')
  await button(page, '生成发送').click()
  await expect(page.getByText('文件正在生成')).toBeVisible()
  await button(page, '确定').click()
  await expect(page.getByText('文件正在生成')).toBeHidden()
})

test('companies open one from the other, with and without a frame that waits for them', async ({ page }) => {
  const company = topPage(page).frameLocator('iframe')
  const heading = (name: string | RegExp) => company.getByRole('heading', { name })
  const holder = /宁波珩渡同舟/
  await logIn(page, newUser())
  await page.goto('/')
  await page.getByRole('button', { name: hitName }).click()
  await expect(heading(hitName)).toBeVisible()

  await expect.poll(() => page.frames().some((frame) => frame.url().endsWith('/waiting'))).toBe(true)
  await company.getByRole('button', { name: holder }).click()
  await expect(heading(holder)).toBeVisible()
  await page.goBack()
  await expect(heading(hitName)).toBeVisible()
})
