import type { Page } from '@playwright/test'
import { appPage, expect, openPage, test, topPage } from './app'
import { logIn as signedIn, newUser } from './users'

const hosted = 'pages/tools/webviewNoTitle'
const companyName = '杭州珩渡智能装备股份有限公司'

const company = (page: Page) => appPage(page, hosted).first().frameLocator('iframe')
const button = (page: Page, name: string) => company(page).getByRole('button', { name, exact: true })
/** A dimension, called with the number of its records. */
const cell = (page: Page, name: string) =>
  company(page).getByRole('listitem').getByRole('button', { name, exact: true })

async function openCompany(page: Page, address: string, name = companyName) {
  const params = { name, keyType: 'ent', queryType: '1' }
  const reply = await page.request.get('/api/query/company/queryEnt', { params })
  const { data } = (await reply.json()) as { data: { orderNo: string } }
  const query = `name=${encodeURIComponent(name)}&orderNo=${data.orderNo}`
  const url = `${address}/h5/pages/query/company/detail/detail?${query}`
  await openPage(page, `/${hosted}?url=${encodeURIComponent(url)}`)
}

async function logIn(page: Page, { mobile, password }: { mobile: string; password: string }) {
  const login = appPage(page, 'pages/user/login/login')
  await login.getByRole('button', { name: '密码登录' }).click()
  const mobileField = login.getByPlaceholder('请输入手机号码')
  // The page puts the user there once it has come in.
  await expect(mobileField).toBeFocused()
  await mobileField.fill(mobile)
  await login.getByPlaceholder('请输入密码').fill(password)
  await login.getByRole('button', { name: '登 录' }).click()
  await page.getByRole('button', { name: '同意', exact: true }).last().click()
  await expect(login).toHaveCount(0)
}

test('a guest sees the counts, logs in to mark the company, and finds the marks again', async ({
  page,
  address,
}) => {
  await openCompany(page, address)
  await expect(company(page).getByRole('heading', { name: companyName })).toBeVisible()
  for (const name of ['被执行人2', '招投标138']) await expect(cell(page, name)).toBeVisible()

  await button(page, '收藏').click()
  await logIn(page, newUser())
  await company(page).getByRole('button', { name: '新建分组' }).click()
  const dialog = company(page).getByRole('dialog', { name: '新建分组' })
  await dialog.getByRole('textbox').fill('一二三四五六七八九十一二三四五六七')
  await dialog.getByRole('button', { name: '确定' }).click()
  await expect(company(page).getByText('请输入合法的分组名称')).toBeVisible()
  await dialog.getByRole('textbox').fill('重点客户')
  await dialog.getByRole('button', { name: '确定' }).click()
  await expect(button(page, '已收藏')).toBeVisible()
  await expect(dialog).toHaveCount(0)

  await button(page, '监控').click()
  await button(page, '确定').click()
  await expect(company(page).getByText('当前已监控1个对象')).toBeVisible()
  await page.reload()
  await expect(button(page, '已监控')).toBeVisible()
  await expect(button(page, '已收藏')).toBeVisible()
})

test('a tap of a guest goes on once after the login', async ({ page, address }) => {
  await openCompany(page, address)
  await cell(page, '被执行人2').click()
  await logIn(page, newUser())
  await expect(appPage(page, 'pages/query/company/middleware/list')).toHaveCount(1)
  await page.goBack()
  await expect(cell(page, '被执行人2')).toBeVisible()
  await expect(page.locator('[data-page]')).toHaveCount(2)
})

test('a company that did not load says so and can be asked for again', async ({ page, address }) => {
  const name = '澄砚&汀100%棉纺织品（杭州）有限公司'
  await page.route('**/companyInfo/basicInfo*', (route) => route.abort())
  await openCompany(page, address, name)
  await expect(company(page).getByText('没有加载成功')).toBeVisible()
  await page.unroute('**/companyInfo/basicInfo*')
  await button(page, '重新加载').click()
  await expect(company(page).getByRole('heading', { name })).toBeVisible()
  await expect(button(page, '工商信息')).toBeVisible()
})

test('a long list comes back to the record that was opened', async ({ page, address }) => {
  await signedIn(page, newUser())
  await openCompany(page, address, '峤原新能源集团股份有限公司')
  await company(page).getByText('专利信息', { exact: true }).click()
  const top = topPage(page).frameLocator('iframe')
  const cards = top.locator('.qh-list-item')
  for (const count of [10, 20, 30]) {
    await expect(cards).toHaveCount(count)
    await cards.last().scrollIntoViewIfNeeded()
  }
  const card = cards.nth(24)
  await card.scrollIntoViewIfNeeded()
  const name = await card.locator('dd').first().innerText()
  const place = await card.boundingBox()
  await card.click({ position: { x: 320, y: 60 } })
  await expect(top.getByText('专利信息详情')).toBeVisible()
  await expect(top.getByText(name, { exact: true })).toBeVisible()

  await page.goBack()
  await expect(card).toContainText(name)
  expect(await card.boundingBox()).toEqual(place)
})

test('an answer is written to its end and kept after the user has left the company', async ({
  page,
  address,
}) => {
  await signedIn(page, newUser())
  await openCompany(page, address)
  await button(page, '智能助手').click()
  const question = company(page).getByPlaceholder('有什么关于该企业的问题尽管问我～')
  await question.fill('第一大股东是谁？')
  await page.setViewportSize({ width: 812, height: 375 })
  await expect(question).toBeInViewport()
  await button(page, '发送').click()
  await expect(button(page, '停止')).toBeVisible()

  const saved = page.waitForResponse('**/ai/robot/chat/save')
  await page.goBack()
  await expect(button(page, '停止')).toHaveCount(0)
  await page.goBack()
  await expect(appPage(page, 'pages/index/index')).toBeInViewport()
  await saved

  await openCompany(page, address)
  await button(page, '智能助手').click()
  await expect(company(page).getByText('其余 3 条可以在企业主页查看。')).toBeVisible()
})
