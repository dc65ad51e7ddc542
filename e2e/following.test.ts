import type { Page } from '@playwright/test'
import { hurryNews } from '../sample/monitored-changes'
import { appPage, expect, openPage, test, topPage } from './app'
import { logIn, newUser } from './users'

const companyName = '杭州珩渡智能装备股份有限公司'

const company = (page: Page) => topPage(page).frameLocator('iframe')

/** Opens a company from the history of a user who has looked at it before. */
async function openAgain(page: Page) {
  const user = newUser()
  await logIn(page, user)
  await page.request.get('/api/query/company/queryEnt', {
    params: { name: companyName, keyType: 'ent', queryType: '1' },
    headers: { Authorization: user.account.token! },
  })
  await openPage(page, '/pages/user/queryHistory/queryHistory')
  await page.getByRole('button', { name: companyName }).click()
  await expect(company(page).getByRole('heading', { name: companyName })).toBeVisible()
  return user
}

test('a followed company is in the list, and its changes arrive and are read', async ({ page }) => {
  const { account } = await openAgain(page)
  await company(page).getByRole('button', { name: '监控', exact: true }).click()
  await company(page).getByRole('button', { name: '确定', exact: true }).click()
  await expect(company(page).getByText('当前已监控1个对象')).toBeVisible()

  await company(page).getByRole('button', { name: '首页' }).click()
  await topPage(page).getByRole('navigation').getByText('我的', { exact: true }).click()
  await topPage(page).getByText('我的监控').click()
  const monitoring = appPage(page, 'pages/monitor/index')
  await monitoring.getByRole('tab', { name: '监控列表' }).click()
  await monitoring.getByRole('button', { name: companyName }).click()
  await expect(monitoring.getByRole('tab', { name: '企业动态' })).toHaveAttribute('aria-selected', 'true')
  await expect(monitoring.getByPlaceholder('请输入企业名称')).toHaveValue(companyName)

  const changes = monitoring.getByRole('article')
  const unread = monitoring.getByRole('img', { name: '未读' })
  await expect(unread.first()).toBeVisible()
  const count = await changes.count()
  await expect(unread).toHaveCount(count)

  await changes.first().getByRole('button').click()
  const detail = appPage(page, 'pages/monitor/detail')
  await expect(detail.locator('dt').first()).toBeVisible()
  hurryNews(account)
  await page.goBack()
  await expect(changes).toHaveCount(count + 1)
  await expect(unread).toHaveCount(count)

  await monitoring.getByRole('button', { name: '筛选' }).click()
  await page.getByRole('button', { name: '已读' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(changes).toHaveCount(1)
})

test('a company saved into a new group is found there, opens and can be removed', async ({ page }) => {
  const group = 'A&B=C?100%重点'
  await openAgain(page)
  await company(page).getByRole('button', { name: '收藏', exact: true }).click()
  await company(page).getByRole('button', { name: '新建分组' }).click()
  const naming = company(page).getByRole('dialog', { name: '新建分组' })
  await naming.getByRole('textbox').fill(group)
  await page.keyboard.press('Enter')
  await expect(company(page).getByRole('button', { name: '已收藏' })).toBeVisible()

  await openPage(page, '/pages/user/favorite/favoriteGroup')
  await page.getByRole('button', { name: `${group} (1)` }).click()
  const saved = appPage(page, 'pages/user/favorite/favoriteGroupDetail')
  await expect(saved.getByRole('heading', { name: group })).toBeVisible()
  await saved.getByRole('button', { name: companyName, exact: true }).click()
  await expect(company(page).getByRole('heading', { name: companyName })).toBeVisible()

  await page.goBack()
  await saved.getByRole('button', { name: '取消收藏' }).focus()
  await saved.getByRole('button', { name: '取消收藏' }).click()
  await page.getByRole('button', { name: '确定取消' }).click()
  await expect(saved.getByText('取消成功').or(page.getByText('取消成功'))).toBeVisible()
  await expect(saved.getByRole('button', { name: companyName, exact: true })).toHaveCount(0)
})
