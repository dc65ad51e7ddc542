import type { FrameLocator, Page } from '@playwright/test'
import { sampleAccount } from '../sample/accounts'
import { appPage, expect, test, topPage } from './app'

/** What the app shows in the frame of the page on top. */
const hosted = (page: Page) => topPage(page).frameLocator('iframe')
const count = (search: FrameLocator) => search.getByText(/已为您找到\d+位相关老板/)
const numberIn = async (search: FrameLocator) => Number((await count(search).innerText()).replace(/\D/g, ''))

async function logIn(page: Page) {
  const login = appPage(page, 'pages/user/login/login')
  await login.getByRole('button', { name: '密码登录' }).click()
  await login.getByPlaceholder('请输入手机号码').fill(sampleAccount.mobile)
  await login.getByPlaceholder('请输入密码').fill(sampleAccount.password)
  await login.getByRole('button', { name: '登 录' }).click()
  await page.getByRole('button', { name: '同意', exact: true }).last().click()
  await expect(login).toHaveCount(0)
}

async function pick(search: FrameLocator, filter: string, names: [string, string]) {
  const before = await numberIn(search)
  await search.getByRole('button', { name: filter, exact: true }).click()
  await search.locator('.columns > :first-child').getByRole('button', { name: names[0], exact: true }).click()
  await search.locator('.columns > :last-child').getByRole('button', { name: names[1], exact: true }).click()
  return before
}

test('a guest finds persons, logs in, narrows them and follows one to a shared company and back', async ({
  page,
}) => {
  await page.goto('/')
  await page
    .getByRole('link', { name: '查老板' })
    .or(page.getByRole('button', { name: '查老板' }))
    .last()
    .click()
  await topPage(page)
    .getByRole('button', { name: /请输入老板信息/ })
    .click()

  const search = hosted(page)
  const cards = search.locator('.list-item')
  await search.getByPlaceholder(/请输入老板信息/).fill('珩渡')
  await expect(cards).toHaveCount(10)
  await expect(search.getByText('可查看更多老板')).toBeVisible()

  const all = await pick(search, '地区', ['浙江省', '浙江省'])
  await logIn(page)
  await expect(search.getByRole('button', { name: '浙江省', exact: true })).toBeVisible()
  await expect.poll(() => numberIn(search)).toBeLessThan(all)
  const inProvince = await pick(search, '行业', ['制造业', '纺织业'])
  await expect.poll(() => numberIn(search)).toBeLessThan(inProvince)

  const name = await cards.first().getByRole('heading').innerText()
  await cards.first().getByRole('heading').getByRole('button').click()
  const person = hosted(page)
  const rows = person.locator('.com-ent-item')
  await expect(rows.first()).toBeVisible()
  for (const tag of await person.getByRole('tab', { name: /^(全部|担任|直接)/ }).all()) {
    const total = Number((await tag.innerText()).replace(/\D/g, ''))
    await tag.click()
    await expect(async () => {
      await person.locator('.page-scroller').evaluate((area) => area.scrollTo(0, area.scrollHeight))
      await expect(rows).toHaveCount(total, { timeout: 200 })
    }).toPass()
    await expect(person.getByText('没有更多数据了')).toBeVisible()
  }
  // The head has scrolled away, and the bar names the person.
  await expect(person.locator('.qh-navbar')).toHaveText(name)

  await person.getByRole('tab', { name: /合作伙伴/ }).click()
  const partner = person.locator('.com-partner-item').nth(6)
  await partner.scrollIntoViewIfNeeded()
  const place = await partner.boundingBox()
  await partner.getByRole('button', { name: /^合作/ }).click()
  const shared = appPage(page, 'pages/query/company/personal/main/coopera')
  const company = shared.locator('.com-coo-item').first().getByRole('heading')
  const companyName = await company.innerText()
  await company.getByRole('button').click()
  await expect(hosted(page).getByRole('heading', { name: companyName })).toBeVisible()

  await page.goBack()
  await expect(shared.getByText('合作详情')).toBeVisible()
  await page.goBack()
  await expect(partner).toBeVisible()
  expect(await partner.boundingBox()).toEqual(place)
  await page.goBack()
  await expect(search.getByRole('button', { name: '纺织业', exact: true })).toBeVisible()
})
