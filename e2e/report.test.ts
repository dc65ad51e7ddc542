import { appPage, expect, openPage, test, topPage } from './app'
import { logIn, newUser } from './users'

const name = '杭州珩渡智能装备股份有限公司'

test('a report is ordered, made and read', async ({ page, address }) => {
  const user = newUser()
  await logIn(page, user)
  const reply = await page.request.get('/api/query/company/queryEnt', {
    params: { name, keyType: 'ent', queryType: '1' },
  })
  const { orderNo } = ((await reply.json()) as { data: { orderNo: string } }).data
  const url = `${address}/h5/pages/query/company/detail/detail?name=${encodeURIComponent(name)}&orderNo=${orderNo}`
  await openPage(page, `/pages/tools/webviewNoTitle?url=${encodeURIComponent(url)}`)

  const hosted = appPage(page, 'pages/tools/webviewNoTitle')
  const company = hosted.first().frameLocator('iframe')
  await company.getByRole('button', { name: '报告', exact: true }).click()
  await company.getByRole('checkbox', { name: 'Word' }).click()
  await company.getByRole('button', { name: '立即导出' }).click()
  // A tap beside the dialog doesn't throw the order away.
  await company
    .locator('.van-overlay:visible')
    .last()
    .click({ position: { x: 20, y: 20 } })
  await company.getByRole('button', { name: '生成发送' }).click()
  await company.getByRole('button', { name: '导出记录' }).click()

  const records = topPage(page).frameLocator('iframe')
  await expect(records.getByText('生成中').first()).toBeVisible()
  const pdfRecord = records.getByRole('article').filter({ hasText: 'pdf' })
  await expect(async () => {
    await page.reload()
    await pdfRecord.getByRole('button', { name: '查看报告' }).click({ timeout: 2000 })
  }).toPass({ timeout: 40_000 })
  await expect(appPage(page, 'pages/tools/webviewPdf')).toBeVisible()
  const pdf = page.frameLocator('[data-page="pages/tools/webviewPdf"] iframe')
  await expect(pdf.locator('canvas').first()).toBeVisible({ timeout: 30_000 })
})
