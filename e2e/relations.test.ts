import type { Page } from '@playwright/test'
import { expect, openMenu, openPage, test, topPage } from './app'
import { logIn, newUser } from './users'

const companyName = '杭州珩渡智能装备股份有限公司'

async function openCompany(page: Page, address: string) {
  const params = { name: companyName, keyType: 'ent', queryType: '1' }
  const reply = await page.request.get('/api/query/company/queryEnt', { params })
  const { data } = (await reply.json()) as { data: { orderNo: string } }
  const query = `name=${encodeURIComponent(companyName)}&orderNo=${data.orderNo}`
  const url = `${address}/h5/pages/query/company/detail/detail?${query}`
  await openPage(page, `/pages/tools/webviewNoTitle?url=${encodeURIComponent(url)}`)
}

test('holders are followed to the fifth level, filtered by their share, and seen on a turned screen', async ({
  page,
  address,
}) => {
  await logIn(page, newUser())
  await openCompany(page, address)
  await topPage(page).frameLocator('iframe').getByRole('button', { name: '股东信息图' }).click()

  const tree = topPage(page)
  const holder = (name: string) => tree.getByRole('link', { name, exact: true })
  await expect(holder('岑砚舟')).toBeVisible()
  await page.route('**/graphics/query', (route) => route.abort(), { times: 1 })
  const line = [
    '嘉兴溯舸智造投资有限公司',
    '南京峤原产业投资有限公司',
    '峤原新能源集团股份有限公司',
    '江宁望野控股有限公司',
  ]
  await tree.getByRole('button', { name: `展开${line[0]}` }).click()
  await expect(page.getByText('没有加载成功，请稍后再试')).toBeVisible()
  for (const name of line) await tree.getByRole('button', { name: `展开${name}` }).click()
  await expect(holder('金陵听雨企业管理合伙企业（有限合伙）')).toBeVisible()

  await tree.getByRole('button', { name: '持股比例' }).click()
  await tree.getByRole('button', { name: '50%以上' }).click()
  await expect(holder(line[0]!)).toHaveCount(0)
  await expect(tree.getByRole('button', { name: '不限' })).toHaveCount(0)
  await openMenu(tree.getByRole('button', { name: '持股比例：50%以上' }))
  await tree.getByRole('button', { name: '不限' }).click()
  await expect(holder(line[0]!)).toBeVisible()

  await tree.getByRole('button', { name: '横屏' }).click()
  await expect(tree.getByRole('button', { name: '竖屏' })).toBeVisible()
  await page.goBack()
  await expect(page.locator('.is-landscape')).toHaveCount(0)
})

test('the paths between three companies are drawn and can be zoomed', async ({ page }) => {
  await page.setViewportSize({ width: 1200, height: 900 })
  await logIn(page, newUser())
  await openPage(page, '/pages/query/mutiNodes/index')
  const form = topPage(page)
  const names = form.getByPlaceholder('请在此添加公司')
  await names.first().fill('珩渡智能装备')
  await form.getByRole('button', { name: companyName, exact: true }).click()
  await expect(names.first()).toHaveValue(companyName)
  await names.nth(1).fill('峤原新能源集团股份有限公司')
  await form.getByRole('button', { name: '添加公司' }).click()
  await names.nth(2).fill('栎汀生物科技（苏州）有限公司')
  await form.getByRole('button', { name: '开始分析' }).click()

  const graph = page.frameLocator('iframe[title="关联路径"]')
  await expect(graph.getByText('条关联路径')).toBeVisible()
  await expect(graph.locator('.pillar')).toHaveCount(3)
  const size = graph.getByRole('status')
  const before = await size.innerText()
  await graph.getByRole('button', { name: '放大' }).click()
  await expect(size).not.toHaveText(before)
})
