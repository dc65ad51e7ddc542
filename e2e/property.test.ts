import type { Page } from '@playwright/test'
import { recordsOf } from '../sample/dimensions'
import { companies } from '../sample/world'
import { expect, openMenu, openPage, test, topPage } from './app'
import { logIn, newUser } from './users'

const main = '杭州珩渡智能装备股份有限公司'
/** The brackets in its name stay in line with the rest. */
const valued = companies.find(
  (company) => company.name.includes('（') && recordsOf(company, 'inquiryEvaluation').count === 1,
)!.name

/** Kinds of property by the company that has some, and where a tapped record opens. */
const lists: Record<string, [kind: string, record?: 'page' | 'frame'][]> = {
  [main]: [
    ['土地抵押', 'page'],
    ['土地转让', 'page'],
    ['土地出让（成交公示）', 'frame'],
    ['土地出让（结果公示）', 'frame'],
    ['动产抵押'],
  ],
  [valued]: [['询价评估', 'page']],
}

async function searchProperty(page: Page, company: string) {
  await openPage(page, '/pages/query/assets/search')
  await topPage(page).getByPlaceholder('请输入企业名称').fill(company.slice(2, 8))
  await topPage(page).getByRole('button', { name: company, exact: true }).click()
  await expect(topPage(page).getByRole('heading', { name: company, level: 1 })).toBeVisible()
}

const card = (page: Page, kind: string) =>
  topPage(page)
    .getByRole('link')
    .filter({ has: page.getByRole('heading', { name: kind }) })

async function limitWorth(page: Page, most: string) {
  const list = topPage(page)
  await openMenu(list.getByRole('button', { name: '金额筛选' }))
  await list.getByPlaceholder('最大值').first().fill(most)
  await list.getByRole('button', { name: '确定' }).click()
}

for (const [company, kinds] of Object.entries(lists))
  test(`from what ${company} owns into each list, to what is worth little, and to a record`, async ({
    page,
  }) => {
    await logIn(page, newUser())
    await searchProperty(page, company)
    for (const [kind, record] of kinds) {
      const count = (await card(page, kind).innerText()).match(/更多\((\d+)\)/)![1]
      await card(page, kind).click()
      const list = topPage(page)
      const records = list.locator('.qh-list-item')
      await expect(list.getByText(`共${count}条线索`)).toBeVisible()
      await expect(records).toHaveCount(Number(count))

      await limitWorth(page, '1')
      await expect(list.getByText('共0条线索')).toBeVisible()
      await expect(records).toHaveCount(0)
      await limitWorth(page, '')
      await expect(records).toHaveCount(Number(count))

      if (record) {
        await records.first().click()
        const place = record === 'frame' ? topPage(page).frameLocator('iframe') : topPage(page)
        await expect(place.getByText(`${kind}详情`)).toBeVisible()
        await page.goBack()
      }
      await page.goBack()
    }
  })

test('intellectual property opens the list that the company page shows', async ({ page }) => {
  await logIn(page, newUser())
  await searchProperty(page, main)
  for (const kind of ['专利信息', '商标信息', '软件著作权']) {
    const name = await card(page, kind).getByRole('heading', { level: 3 }).innerText()
    await card(page, kind).click()
    await expect(topPage(page).locator('.qh-list-item').first()).toContainText(name)
    await page.goBack()
  }
})
