import type { Page } from '@playwright/test'
import { appPage, expect, test, topPage } from './app'
import { logIn, newUser } from './users'

const form = (page: Page) => appPage(page, 'pages/multiCndSearch/multiCndSearch/index')
const results = (page: Page) => appPage(page, 'pages/multiCndSearch/searchResult/searchResult')
const button = (page: Page, name: string | RegExp) =>
  topPage(page).getByRole('button', { name, exact: typeof name === 'string' })

async function openForm(page: Page) {
  await page.goto('/')
  await page.getByRole('button', { name: '找客户' }).last().click()
  await expect(form(page)).toBeVisible()
}

async function tick(page: Page, tree: string, branch: string, ...names: string[]) {
  await button(page, new RegExp(`^${tree} `)).click()
  if (names.length) await button(page, branch).click()
  for (const name of names.length ? names : [branch])
    await topPage(page).getByRole('checkbox', { name, exact: true }).click()
  await button(page, '确定').click()
}

/** Turns the wheel of the years back to one of them. */
async function pickYear(page: Page, field: RegExp, wanted: number) {
  await button(page, field).click()
  const year = topPage(page).locator('.van-picker-column').first().locator('[class*=--selected]')
  for (let turns = parseInt(await year.innerText()) - wanted; turns > 0; turns--) await year.press('ArrowUp')
  await button(page, '确定').click()
}

/** Young makers of things in two cities, with a capital of 10 to 50 million and a mobile phone. */
async function describe(page: Page) {
  await button(page, '有手机号').click()
  await tick(page, '行业', '制造业')
  await tick(page, '地区', '浙江省', '杭州市', '宁波市')
  await button(page, '1000-5000万').click()
  await pickYear(page, /^开始日期/, 2021)
  await pickYear(page, /^结束日期/, 2025)
}

const count = (page: Page) => results(page).locator('.total b').first()

test('a description finds companies that fit it, and is kept, changed and used again', async ({ page }) => {
  await logIn(page, newUser())
  await openForm(page)
  await describe(page)
  await button(page, '查看结果').click()
  await expect(count(page)).toHaveText(/^[1-9]\d*$/)
  const found = await count(page).innerText()

  const company = page.frameLocator('[data-page] iframe').last()
  for (const place of [0, 1, 2]) {
    const row = results(page).locator('.name').nth(place)
    await expect(row).toHaveText(/^(杭州|宁波)/)
    const name = await row.innerText()
    await row.click()
    await expect(company.getByRole('heading', { name })).toBeVisible()
    await expect(company.locator('body')).toContainText(/万人民币[^]*\d{4}-\d\d-\d\d/)
    const text = await company.locator('body').innerText()
    const capital = Number(text.match(/([\d,]+)万人民币/)![1]!.replace(',', ''))
    expect(capital >= 1000 && capital <= 5000).toBe(true)
    const [founded] = text.match(/\d{4}-\d\d-\d\d/)!
    expect(founded >= '2021' && founded < '2026').toBe(true)
    await page.goBack()
  }

  await button(page, '保存').click()
  await page.getByPlaceholder('请输入模板名称').fill('<i>杭甬</i>制造')
  await page.keyboard.press('Enter')
  await expect(results(page).getByText('已存', { exact: true })).toBeVisible()

  await page.goBack()
  await expect(button(page, '有手机号')).toHaveAttribute('aria-pressed', 'true')
  await button(page, '1000-5000万').click()
  await button(page, '有手机号').click()
  await button(page, /^已存模版/)
    .last()
    .click()
  await button(page, '使用<i>杭甬</i>制造').click()
  await button(page, '查看结果').click()
  await expect(count(page)).toHaveText(found)
})

test('back closes a tree; a wrong range is told and clears nothing else', async ({ page }) => {
  await logIn(page, newUser())
  await openForm(page)
  await button(page, '有邮箱').click()
  await button(page, /^地区 /).click()
  await expect(button(page, '确定')).toBeVisible()
  await page.goBack()
  await expect(button(page, '确定')).toBeHidden()
  await page.getByLabel('注册资本最低金额').fill('500')
  await page.getByLabel('注册资本最高金额').fill('100')
  await button(page, '查看结果').click()
  await expect(page.getByText('自定义注册资本输入错误')).toBeVisible()
  await expect(page.getByLabel('注册资本最低金额')).toHaveValue('500')
  await page.getByLabel('注册资本最高金额').fill('1000')
  await button(page, '查看结果').click()
  await expect(count(page)).toBeVisible()
})

test('a guest logs in for the results and finds the form as it was left', async ({ page }) => {
  const { mobile, password } = newUser()
  await openForm(page)
  await button(page, '有邮箱').click()
  await button(page, '查看结果').click()
  const login = appPage(page, 'pages/user/login/login')
  await login.getByRole('button', { name: '密码登录' }).click()
  await login.getByPlaceholder('请输入手机号码').fill(mobile)
  await login.getByPlaceholder('请输入密码').fill(password)
  await login.getByRole('button', { name: '登 录' }).click()
  await page.getByRole('button', { name: '同意', exact: true }).last().click()
  await expect(count(page)).toBeVisible()
  await page.goBack()
  await expect(button(page, '有邮箱')).toHaveAttribute('aria-pressed', 'true')
})

test('the companies found go to an e-mail address once', async ({ page }) => {
  await logIn(page, newUser())
  await openForm(page)
  await button(page, '有全部联系方式').click()
  await button(page, '查看结果').click()
  for (const answer of ['文件正在生成', '该次查询结果已经导出']) {
    await button(page, '导出数据').click()
    await button(page, '立即导出').click()
    await page.getByPlaceholder('请输入接收数据文件的邮箱').fill('a@example.com')
    await button(page, '生成发送').click()
    await expect(page.getByText(answer)).toBeVisible()
    if (answer === '文件正在生成') await button(page, '确定').click()
  }
})
