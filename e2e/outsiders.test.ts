import { appPage, expect, openPage, test, topPage } from './app'
import { logIn, newUser, storeLogin } from './users'

const home = 'pages/index/index'
const company = '杭州珩渡智能装备股份有限公司'
const outside = 'https://outside.example/'
const query = `url=${encodeURIComponent(outside)}`

test.beforeEach(({ context }) =>
  context.route(`${outside}**`, (route) =>
    route.fulfill({ contentType: 'text/html', body: '<h1>Somebody else</h1>' }),
  ),
)

test('a link to the service shows nothing that somebody else made and ends no login', async ({ page }) => {
  await logIn(page, newUser())
  const asked: string[] = []
  page.on('request', (request) => request.url().startsWith(outside) && asked.push(request.url()))
  for (const path of [
    `pages/tools/webview?${query}`,
    `pages/tools/webviewNoTitle?${query}`,
    `components/detail-view/jyxxDetail-view/outerWeb?${query}`,
    'pages/user/clearLoginToken/clearLoginToken',
    `pages/query/company/sfDetail/sfDetail?params=${encodeURIComponent('{"itemData":{"execMoney":"98"}}')}`,
    `pages/query/laolai/detail/detail#keyType=ent&name=${company}&orderNo=N1`,
  ]) {
    await page.goto(`/h5/${path}`)
    await expect(appPage(page, home)).toBeVisible()
  }
  expect(asked).toEqual([])
  expect(await page.evaluate(() => localStorage.getItem('token'))).toBeTruthy()
})

test('a link to a company finds it anew, and what the user opens from there stays after a reload', async ({
  page,
}) => {
  await logIn(page, newUser())
  await page.goto(`/h5/pages/query/company/detail/detail?name=${company}&orderNo=N1`)
  await page.getByRole('button', { name: company, exact: true }).first().tap()
  const opened = appPage(page, 'pages/query/company/detail/detail').getByRole('heading', { name: company })
  await expect(opened).toBeVisible()
  await page.reload()
  await expect(opened).toBeVisible()
})

test("somebody else's page in the app stands under a title, without camera, and learns nothing", async ({
  page,
}) => {
  const shown = page.waitForRequest(`${outside}**`)
  await openPage(page, `/pages/tools/webviewNoTitle?${query}`)
  expect((await shown).url()).toBe(outside)
  const view = appPage(page, 'pages/tools/webview')
  await expect(view.frameLocator('iframe').getByText('Somebody else')).toBeVisible()
  await expect(view.getByText('打不开这个网页？')).toBeVisible()
  expect(await view.locator('iframe').getAttribute('allow')).not.toContain('camera')

  const logout = '/h5/pages/user/clearLoginToken/clearLoginToken#appDeviceEnv=Plus'
  const frame = page.frames().find((one) => one.url() === outside)!
  await frame.goto(new URL(page.url()).origin + logout)
  await expect(view.frameLocator('iframe').locator(`[data-page="${home}"]`)).toBeVisible()
})

test('what was typed as one user is not sent as another who has logged in meanwhile', async ({
  page,
  context,
}) => {
  await logIn(page, newUser())
  await openPage(page, '/pages/user/cancel/cancel')
  await expect(appPage(page, 'pages/user/cancel/cancel')).toBeVisible()
  const other = await context.newPage()
  await logIn(other, newUser())
  await expect(appPage(page, home)).toBeVisible()
  await expect(page.locator('[data-page]')).toHaveCount(1)
})

test('what one user has typed on the mobile site is gone when the next one opens that tab', async ({
  page,
}) => {
  const openTab = (name: string) =>
    topPage(page).getByRole('navigation').getByText(name, { exact: true }).click()
  const text = page.getByPlaceholder('请在这里提出您的意见或反馈。')
  await logIn(page, newUser())
  await page.goto('/h5/')
  await openTab('反馈问题')
  await page.getByRole('button', { name: '确定' }).click()
  await text.fill('注册资本与营业执照不一致。')
  await openTab('首页')
  await storeLogin(page, newUser())
  await openTab('反馈问题')
  await expect(text).toHaveValue('')
})

test('a tab that slept through the login of somebody else shows nothing of the last user', async ({
  page,
  context,
}) => {
  await logIn(page, newUser())
  await openPage(page, '/pages/user/queryHistory/queryHistory')
  await expect(appPage(page, 'pages/user/queryHistory/queryHistory')).toBeVisible()
  await page.goto('about:blank')
  await logIn(await context.newPage(), newUser())
  await page.goBack()
  await expect(appPage(page, home)).toBeVisible()
  await expect(page.locator('[data-page]')).toHaveCount(1)
})
