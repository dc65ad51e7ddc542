import type { Page } from '@playwright/test'
import { sampleAccount } from '../sample/accounts'
import { expect, openPage, test, topPage } from './app'
import { logIn, newUser } from './users'

/** The page on top as the mobile site shows it. */
const hosted = (page: Page) => topPage(page).frameLocator('iframe')

async function searchRisks(page: Page, keyword: string) {
  await topPage(page).getByPlaceholder('请输入企业名、人名、案号等').fill(keyword)
  await topPage(page).getByRole('button', { name: '查询', exact: true }).click()
}

test('a debtor is found by name and by case number, and each record opens', async ({ page }) => {
  await logIn(page, newUser())
  await page.goto('/')
  await page.getByText('查风险', { exact: true }).click()
  await searchRisks(page, '珩渡供应')

  const found = hosted(page)
  const cards = found.getByRole('link').filter({ has: page.locator('h2') })
  const narrow = async (menu: string, choice: string | RegExp) => {
    // What the menus offer comes with the results.
    await expect(found.getByText(/为您找到\s*\d+\s*条风险信息/)).toBeVisible()
    await found.getByRole('button', { name: menu, exact: true }).click()
    await found.getByRole('button', { name: choice, pressed: false }).first().click()
    const chosen = found.getByRole('button', { name: choice, exact: true, expanded: false })
    await expect(chosen).toBeVisible()
    return chosen.innerText()
  }
  await narrow('省份地区', '浙江省')
  await narrow('风险类型', '失信被执行人')
  const year = parseInt(await narrow('风险年份', /^\d+年/))
  const card = cards.first()
  await expect(card).toContainText(`${year}-`)
  await expect(card.locator('h2')).toHaveText('浙江珩渡供应链管理有限公司')
  await expect(card.locator('h2 .hit')).toHaveText('珩渡供应')
  await card.getByText('执行法院').click()
  await expect(topPage(page).getByText('做出执行依据单位')).toBeVisible()
  await page.goBack()

  await found.getByRole('button', { name: '失信被执行人', exact: true }).click()
  await found.getByRole('button', { name: '开庭公告', pressed: false }).click()
  await cards.first().getByText('开庭时间').click()
  await expect(hosted(page).getByText('公告详情', { exact: true })).toBeVisible()
  await page.goBack()
  await page.goBack()

  await searchRisks(page, '(2024)浙0782民初11508号')
  await expect(cards.first()).toBeVisible()
  for (const card of await cards.all()) await expect(card).toContainText('浙0782民初11508号')
  await page.goBack()

  const recent = topPage(page)
  await expect(recent.getByRole('button', { name: '珩渡供应', exact: true })).toBeVisible()
  await recent.getByRole('button', { name: '删除最近搜索' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(recent.getByText('暂无搜索记录')).toBeVisible()
})

test('a guest finds a document, logs in for it and reads it to its end', async ({ page }) => {
  await openPage(page, '/pages/query/cpwsSearch/index')
  await page.getByPlaceholder('请输入案号或当事人名称').fill('杭州珩渡智能装备')
  await page.getByRole('button', { name: '查 询' }).click()
  const found = hosted(page)
  const cards = found.getByRole('link').filter({ has: page.locator('h2') })
  await expect(cards).toHaveCount(20)
  await expect(found.getByRole('button', { name: '立即登录' })).toBeAttached()
  await cards
    .filter({ hasText: /4127号.*判决书|判决书.*4127号/s })
    .locator('h2')
    .click()

  const login = topPage(page)
  await login.getByRole('button', { name: '密码登录' }).click()
  await login.getByPlaceholder('请输入手机号码').fill(sampleAccount.mobile)
  await login.getByPlaceholder('请输入密码').fill(sampleAccount.password)
  await login.getByRole('button', { name: '登 录' }).click()
  await page.getByRole('button', { name: '同意', exact: true }).click()

  const document = hosted(page)
  await expect(document.getByText('文书正文')).toBeVisible()
  const lastLine = document.locator('p').last()
  await lastLine.scrollIntoViewIfNeeded()
  await expect(lastLine).toContainText('上诉于浙江省杭州市中级人民法院')
  await page.goBack()
  await expect(found.getByText(/共\s*\d+\s*条记录/)).toBeVisible()
  await cards.last().scrollIntoViewIfNeeded()
  await expect(cards.nth(20)).toBeAttached()
})
