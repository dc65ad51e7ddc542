import { expect, openPage, test, topPage } from './app'

const policy = { name: '澜汐隐私政策' }

test.describe('before the first start', () => {
  test.use({ isFirstStart: true })

  test('the privacy policy can be read', async ({ page, context }) => {
    await page.goto('/')
    const opened = context.waitForEvent('page')
    await page.getByRole('link', { name: '《隐私政策》' }).click()
    const reader = await opened
    await expect(reader.getByRole('heading', policy)).toBeVisible()
    await expect(page.getByRole('button', { name: '同意', exact: true })).toBeVisible()
  })
})

test('a guest reads the privacy policy before logging in, and whom it names', async ({ page }) => {
  await openPage(page, '/pages/user/login/login')
  await page.getByRole('link', { name: '《隐私政策》' }).last().click()
  const hosted = () => topPage(page).frameLocator('iframe')
  await expect(hosted().getByRole('heading', policy)).toBeVisible()
  await hosted().getByRole('link', { name: '《第三方信息数据共享清单》' }).click()
  await expect(hosted().getByRole('row')).toHaveCount(14)
  await page.goBack()
  await expect(hosted().getByRole('heading', policy)).toBeVisible()
  await page.goBack()
  await expect(topPage(page)).toHaveAttribute('data-page', 'pages/user/login/login')
})

test('the settings lead to every agreement', async ({ page }) => {
  await openPage(page, '/pages/user/setting/setting')
  const hosted = () => topPage(page).frameLocator('iframe')
  for (const [row, text] of [
    ['第三方信息数据共享', '友盟同欣（北京）科技有限公司'],
    ['儿童个人信息保护规则', '儿童是指未满十四周岁的未成年人'],
    ['用户使用协议', '欢迎您使用澜汐平台'],
  ] as const) {
    await page.getByRole('button', { name: row }).click()
    await expect(hosted().getByText(text)).toBeVisible()
    await page.goBack()
  }
  await page.getByRole('button', { name: '隐私管理' }).click()
  await hosted().getByRole('button', { name: '隐私政策' }).click()
  await expect(hosted().getByRole('heading', policy)).toBeVisible()
})
