import type { Locator, Page } from '@playwright/test'
import { appPage, expect, openPage, test, topPage } from './app'
import { logIn, newUser } from './users'

test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false })

const companyName = '杭州珩渡智能装备股份有限公司'

/** Presses on the middle of an element and lets go elsewhere. */
async function pull(page: Page, element: Locator, across: number, along = 0) {
  await element.hover()
  const { x, y, width, height } = (await element.boundingBox())!
  await page.mouse.down()
  await page.mouse.move(x + width / 2 + across, y + height / 2 + along, { steps: 10 })
  await page.mouse.up()
}

test('the mouse pulls a strip, marks a text and copies a number, and only a click opens', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await logIn(page, newUser())
  await page.goto('/')
  await page.getByRole('button', { name: companyName }).first().click()
  const hosted = () => topPage(page).frameLocator('iframe')
  await hosted().getByRole('button', { name: '0571-06123400' }).click()
  await expect(hosted().getByText('复制成功')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('0571-06123400')

  const holder = hosted().getByRole('button', { name: /^同舟/ })
  const start = (await holder.boundingBox())!.x
  await pull(page, holder, -200)
  expect((await holder.boundingBox())!.x).toBe(start - 200)
  await hosted()
    .getByRole('button', { name: /^股东信息\d/ })
    .click()

  const amount = hosted().getByText('2,268万人民币')
  await expect(amount).toBeVisible()
  let queries = 0
  page.on('request', (request) => (queries += Number(request.url().includes('/queryEnt'))))
  await pull(page, amount, -60)
  expect(await amount.evaluate(() => String(getSelection()))).toContain('万')
  await amount.click()
  await expect(hosted().getByRole('heading', { name: /^宁波珩渡同舟/ })).toBeVisible()
  expect(queries).toBe(1)
})

test('the mouse turns the wheels of a date and uncovers what lies behind a row', async ({ page }) => {
  const user = newUser()
  const names = [companyName, '嘉兴溯舸智造投资有限公司']
  for (const name of names) user.account.favourites.push({ id: name, groupId: '1', name })
  await logIn(page, user)
  await page.goto('/')
  await page.getByRole('button', { name: '找客户' }).last().click()
  await page.getByRole('button', { name: '开始日期' }).click()
  const year = topPage(page).locator('.van-picker-column').first().locator('[class*=--selected]')
  const thisYear = parseInt(await year.innerText())
  await year.hover()
  for (const yearsAgo of [1, 2]) {
    await page.mouse.wheel(0, -100)
    await expect(year).toHaveText(`${thisYear - yearsAgo}年`)
  }
  await pull(page, year, 0, 88)
  await page.getByRole('button', { name: '确定' }).click()
  const date = await page.getByRole('button', { name: '开始日期' }).innerText()
  expect(parseInt(date)).toBeLessThanOrEqual(thisYear - 4)

  await openPage(page, '/pages/user/favorite/favorite')
  const remove = page.getByRole('button', { name: '取消收藏' })
  const [first, second] = names.map((name) => page.getByRole('button', { name }).first())
  await pull(page, first!, -100)
  await expect(remove.first()).toBeInViewport()
  await pull(page, second!, -100)
  await expect(remove.last()).toBeInViewport()
  await expect(remove.first()).not.toBeInViewport()
  await remove.last().click()
  await page.getByRole('button', { name: '确定取消' }).click()
  await expect(second!).toBeHidden()
})

test('the keys scroll the page or the list in it, and lead through the login', async ({ page }) => {
  /** What follows may still be on its way: then the first press finds nothing to scroll. */
  const scrollPast = (element: Locator, key: string) =>
    expect(async () => {
      await page.keyboard.press(key)
      await expect(element).not.toBeInViewport({ timeout: 1000 })
    }).toPass()

  await page.goto('/')
  await page.getByText('热门企业').click()
  await scrollPast(page.getByText('热门企业'), 'PageDown')
  await page.getByRole('button', { name: '查老板' }).last().click()
  await page.getByText('推荐老板').click()
  await scrollPast(page.getByText('推荐老板'), 'Space')

  await openPage(page, '/pages/user/login/login')
  const login = appPage(page, 'pages/user/login/login')
  await login.getByRole('button', { name: '密码登录' }).click()
  await expect(login.getByPlaceholder('请输入手机号码')).toBeFocused()
  const { mobile, password } = newUser()
  await page.keyboard.type(mobile)
  await page.keyboard.press('Tab')
  await page.keyboard.type(password)
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: '同意', exact: true }).press('Enter')
  await expect(login).toHaveCount(0)

  await openPage(page, `/pages/query/company/index/index?input=${companyName}`)
  await topPage(page).getByRole('button', { name: companyName, exact: true }).first().click()
  const title = topPage(page).frameLocator('iframe').getByRole('heading', { name: companyName, level: 2 })
  await expect(title).toBeVisible()
  await scrollPast(title, 'PageDown')
})
