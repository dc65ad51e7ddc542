import { appPage, expect, test, topPage } from './app'

const home = 'pages/index/index'

test.describe('the first start', () => {
  test.use({ isFirstStart: true })

  test('asks for consent before anything else, and goes on to what the user wanted', async ({ page }) => {
    await page.route('**/assets/first-start-*.js', (route) => route.abort(), { times: 1 })
    await page.goto('/?type=about')
    const stored = () => page.evaluate(() => Object.keys(localStorage))
    await page.getByRole('button', { name: '不同意' }).click()
    await expect(page.getByText('已退出')).toBeVisible()
    expect(await stored()).toEqual([])

    await page.goto('/?type=about')
    await page.getByRole('button', { name: '同意', exact: true }).click()
    await expect(appPage(page, 'pages/user/aboutLX/aboutLX')).toBeVisible()
    await page.goBack()
    await expect(appPage(page, home)).toBeVisible()
  })

  test('lets a user of an iPhone look around first, and asks again for what needs consent', async ({
    page,
  }) => {
    await page.addInitScript(() => localStorage.setItem('phone:os', 'ios'))
    await page.goto('/')
    const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
    await tap('不同意')
    await tap('不同意，仅浏览')
    expect(await page.evaluate(() => localStorage.getItem('LOCAL_STORAGE_SYSTEMINFO_STATE'))).toBeNull()

    await page.getByText('请输入企业名、人名等').first().click()
    await tap('同意')
    await expect(topPage(page).frameLocator('iframe').getByPlaceholder('请输入企业名、人名等')).toBeVisible()
  })
})

test('without the service the app says so, and goes on once it is back', async ({ page, context }) => {
  const calls = /:\d+\/api\//
  await context.route(calls, (route) => route.abort())
  await page.goto('/')
  await expect(page.getByText('没有加载成功')).toBeVisible()
  await context.unroute(calls)
  await expect(page.getByRole('article').first()).toBeVisible()
})

for (const address of ['/', '/h5/'])
  test(`an app at ${address} that lacks one of its files says so and can be loaded again`, async ({
    page,
    context,
  }) => {
    await context.route('**/assets/*.js', (route) => route.abort())
    await page.goto(address)
    await expect(page.getByText('澜汐没有打开，请检查网络后再试')).toBeVisible()
    await context.unroute('**/assets/*.js')
    await page.getByRole('button', { name: '重新加载' }).click()
    await expect(appPage(page, home)).toBeVisible()
  })

test('a browser that is too old says so', async ({ page }) => {
  await page.addInitScript(() => (CSS.supports = () => false))
  await page.goto('/')
  await expect(page.getByText('浏览器版本过低')).toBeVisible()
  await expect(page.locator('#app')).toHaveCount(0)
})

test('an older browser loads what it lacks, and does not start without it', async ({ page }) => {
  await page.addInitScript(() => {
    for (const name of ['at', 'with']) Reflect.deleteProperty(Array.prototype, name)
  })
  await page.route('**/older-browsers*', (route) => route.abort(), { times: 1 })
  // It stops loading.
  await page.goto('/', { waitUntil: 'commit' })
  await page.getByRole('button', { name: '重新加载' }).click()
  await expect(appPage(page, home)).toBeVisible()
  expect(await page.evaluate(() => [1, 2].at(-1))).toBe(2)
})

test('an update that is not installed can be tried again or put off', async ({ page }) => {
  process.env.NOTICE = 'update'
  await page.goto('/')
  await page.getByRole('button', { name: '立即更新' }).click()
  await page.locator('.phone-overlay').getByRole('button', { name: '取消' }).click()
  await expect(page.getByText('安装失败')).toBeVisible()
  await page.getByRole('button', { name: '下次再说' }).click()
  await expect(page.getByText('发现新版本')).toBeHidden()
  const asked = page.waitForResponse(/queryNotice/)
  await page.reload()
  await (await asked).finished()
  await expect(page.getByText('发现新版本')).toBeHidden()
  delete process.env.NOTICE
})
