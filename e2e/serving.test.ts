import { appPage, expect, test } from './app'

test('the app and its mobile site open, also when styles come at the second try only', async ({ page }) => {
  await page.route('**/assets/*.css', (route) => route.abort(), { times: 1 })
  await page.goto('/')
  await expect(appPage(page, 'pages/index/index')).toBeVisible()
  await expect(page.locator('body')).toHaveCSS('margin', '0px')
  await expect(page.getByRole('article').first()).toBeVisible()
  // iPhones never ask again for a script that failed behind such a link.
  await expect(page.locator('link[rel="modulepreload"]')).toHaveCount(0)
  await page.goto('/h5/pages/user/aboutLX/aboutLX')
  await expect(appPage(page, 'pages/user/aboutLX/aboutLX')).toBeVisible()
})

test('files come as phones need them', async ({ request }) => {
  const start = await request.get('/')
  expect(start.headers()).toMatchObject({
    'cache-control': 'no-cache',
    'content-security-policy': "frame-ancestors 'self'",
  })

  const script = (await start.text()).match(/\/assets\/[\w.-]+\.js/)![0]
  const { 'cache-control': keeping, 'content-encoding': encoding } = (await request.get(script)).headers()
  expect(keeping).toContain('immutable')
  expect(encoding).toBe('br')

  for (const folder of ['/static', '/h5/static']) {
    expect((await request.get(`${folder}/icons/logo.svg`)).headers()['content-type']).toContain('image/svg')
    expect((await request.get(`${folder}/icons/missing.svg`)).status()).toBe(404)
  }
})
