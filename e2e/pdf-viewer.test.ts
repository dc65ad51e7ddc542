import type { FrameLocator, Page } from '@playwright/test'
import { appPage, expect, openPage, openStore, test } from './app'

const notice = '/api/file/downloadWebFile?fileUrl=notice.pdf'

const query = (values: Record<string, string>) =>
  Object.entries(values)
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join('&')

const pdfPage = 'pages/tools/webviewPdf'

/** Opens a document in the app and gives the viewer that shows it. */
async function openDocument(page: Page, title: string, file = notice) {
  await openStore(page)
  const pdfUrl = new URL(file, page.url()).href
  await openPage(page, `/${pdfPage}?${query({ title, pdfUrl })}`)
  return appPage(page, pdfPage).frameLocator('iframe')
}

/** The second page may be drawn before the first. */
const firstPage = (viewer: FrameLocator) => viewer.locator('.pdf-page').first().locator('canvas')

/** How much of the first page has been printed on, in thousandths. */
const ink = (viewer: FrameLocator) =>
  firstPage(viewer).evaluate((canvas: HTMLCanvasElement) => {
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height)
    let dark = 0
    for (let at = 0; at < data.length; at += 4) if (data[at + 3]! > 128 && data[at]! < 128) dark++
    return (1000 * dark) / (canvas.width * canvas.height)
  })

test('a Chinese document without its own font shows its text', async ({ page }) => {
  const title = '公告 A&B=C?D#E%F+G'
  const viewer = await openDocument(page, title)
  await expect(viewer.getByRole('heading', { name: title })).toBeVisible()
  await expect(viewer.getByText('1 / 2')).toBeVisible()
  expect(await ink(viewer)).toBeGreaterThan(5)

  const width = () => firstPage(viewer).evaluate((canvas: HTMLCanvasElement) => canvas.width)
  const narrow = await width()
  await viewer.getByRole('button', { name: '放大' }).tap()
  await expect.poll(width).toBeGreaterThan(narrow)

  const place = () => viewer.locator('.pages').evaluate((pages) => pages.scrollTop / pages.scrollHeight)
  const upright = await place()
  await page.setViewportSize({ width: 812, height: 375 })
  await expect.poll(place).toBeCloseTo(upright)
  await expect.poll(width).toBeGreaterThan(812)

  await viewer.locator('.pages').evaluate((pages) => pages.scrollTo(0, pages.scrollHeight))
  await expect(viewer.getByText('2 / 2')).toBeVisible()
})

test('a document that did not come can be asked for again', async ({ page }) => {
  await page.route('**/api/file/**', (route) => route.fulfill({ status: 500 }), { times: 1 })
  const viewer = await openDocument(page, '公告')
  await expect(viewer.getByRole('alert')).toContainText('没有加载成功')
  await viewer.getByRole('button', { name: '重新加载' }).tap()
  await expect(firstPage(viewer)).toBeVisible()
})

test('a document is saved under its title', async ({ page }) => {
  const viewer = await openDocument(page, '公告')
  const saved = page.waitForEvent('download')
  await viewer.getByRole('button', { name: '下载' }).tap()
  expect((await saved).suggestedFilename()).toBe('公告.pdf')
  await expect(firstPage(viewer)).toBeVisible()
})

for (const pdfUrl of ['javascript:document.title="ran"', 'data:application/pdf;base64,JVBERi0=', ''])
  test(`no document is read from "${pdfUrl.slice(0, 12)}"`, async ({ page }) => {
    await openPage(page, `/${pdfPage}?${query({ title: '公告', pdfUrl })}`)
    await expect(appPage(page, pdfPage).getByText('没有可以查看的文档')).toBeVisible()
    await expect(page).not.toHaveTitle('ran')
  })

test("somebody else's document is not shown as one of the service", async ({ page }) => {
  const viewer = await openDocument(page, '公告', 'https://outside.example/a.pdf')
  await expect(viewer.getByRole('alert')).toBeVisible()

  const asked: string[] = []
  page.on('request', (request) => request.url().includes('/api/file/') && asked.push(request.url()))
  const file = '/api/file/downloadWebFile?fileUrl=https://disclosure.lanxi.example/a.pdf'
  const link = `/hybrid/html/web/viewer.html?${query({ title: '信用报告', file, v: '1' })}`
  await page.goto(link)
  await expect(page.getByRole('alert')).toBeVisible()
  await expect(page.getByText('信用报告')).toBeHidden()
  await page.goto(`/hybrid/html/error.html?${query({ url: new URL(link, page.url()).href })}`)
  await expect(page.locator('body')).toHaveText('')
  expect(asked).toEqual([])
})

test('a disclosed document that cannot be shown is offered for download', async ({ page }) => {
  await page.route('**/api/file/**', (route) => route.fulfill({ status: 500 }), { times: 1 })
  const source = encodeURIComponent('https://disclosure.lanxi.example/a.pdf')
  const viewer = await openDocument(page, '年度报告', `/api/file/downloadWebFile?fileUrl=${source}`)
  await expect(viewer.getByRole('heading', { name: '年度报告' })).toBeVisible()
  await expect(viewer.getByText('无法在软件内直接打开PDF')).toBeVisible()
  const saved = page.waitForEvent('download')
  await viewer.getByRole('button', { name: '下载' }).tap()
  expect((await saved).suggestedFilename()).toBe('年度报告.pdf')
  await expect(firstPage(viewer)).toBeVisible()
})
