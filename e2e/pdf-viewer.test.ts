import type { Page } from '@playwright/test'
import { expect, openPage, test } from './app'

const notice = '/api/file/downloadWebFile?fileUrl=notice.pdf'

const query = (values: Record<string, string>) =>
  Object.entries(values)
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join('&')

const viewer = (values: Record<string, string>) => `/hybrid/html/web/viewer.html?${query(values)}`

/** The second page may be drawn before the first. */
const firstPage = (page: Page) => page.locator('.pdf-page').first().locator('canvas')

/** How much of the first page has been printed on, in thousandths. */
const ink = (page: Page) =>
  firstPage(page).evaluate((canvas: HTMLCanvasElement) => {
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height)
    let dark = 0
    for (let at = 0; at < data.length; at += 4) if (data[at + 3]! > 128 && data[at]! < 128) dark++
    return (1000 * dark) / (canvas.width * canvas.height)
  })

test('a Chinese document without its own font shows its text', async ({ page }) => {
  const title = '公告 A&B=C?D#E%F+G'
  await page.goto(viewer({ title, file: notice }))
  await expect(page.getByRole('heading', { name: title })).toBeVisible()
  await expect(page.getByText('1 / 2')).toBeVisible()
  expect(await ink(page)).toBeGreaterThan(5)

  const width = () => firstPage(page).evaluate((canvas: HTMLCanvasElement) => canvas.width)
  const narrow = await width()
  await page.getByRole('button', { name: '放大' }).tap()
  await expect.poll(width).toBeGreaterThan(narrow)

  await page.locator('.pages').evaluate((pages) => pages.scrollTo(0, pages.scrollHeight))
  await expect(page.getByText('2 / 2')).toBeVisible()
})

test('a document that did not come can be asked for again', async ({ page }) => {
  await page.route('**/api/file/**', (route) => route.fulfill({ status: 500 }), { times: 1 })
  await page.goto(viewer({ title: '公告', file: notice }))
  await expect(page.getByRole('alert')).toContainText('没有加载成功')
  await page.getByRole('button', { name: '重新加载' }).tap()
  await expect(page.locator('canvas').first()).toBeVisible()
})

for (const file of [
  'javascript:document.title="ran"',
  'data:application/pdf;base64,JVBERi0=',
  'https://outside.example/a.pdf',
  '',
])
  test(`no document is read from "${file.slice(0, 12)}"`, async ({ page }) => {
    await page.goto(viewer({ title: '公告', file, v: '1' }))
    await expect(page.getByRole('alert')).toBeVisible()
    await expect(page).toHaveTitle('公告')
  })

test('v=1 saves the document under its title', async ({ page }) => {
  const saved = page.waitForEvent('download')
  await page.goto(viewer({ title: '公告', file: notice, v: '1' }))
  expect((await saved).suggestedFilename()).toBe('公告.pdf')
  await expect(page.locator('canvas').first()).toBeVisible()
})

test('a disclosed document that cannot be shown is offered for download', async ({ page, baseURL }) => {
  const source = encodeURIComponent('https://disclosure.lanxi.example/a.pdf')
  const file = `${baseURL}/api/file/downloadWebFile?fileUrl=${source}`
  await page.route('**/api/file/**', (route) => route.fulfill({ status: 500 }), { times: 1 })
  await openPage(page, `/pages/tools/webviewPdf?${query({ title: '年度报告', pdfUrl: file })}`)

  const frame = page.frameLocator('[data-page] iframe')
  await expect(frame.getByRole('heading', { name: '年度报告' })).toBeVisible()
  await expect(frame.getByText('无法在软件内直接打开PDF')).toBeVisible()
  const saved = page.waitForEvent('download')
  await frame.getByRole('button', { name: '下载' }).tap()
  expect((await saved).suggestedFilename()).toBe('年度报告.pdf')
  await expect(frame.locator('canvas').first()).toBeVisible()
})
