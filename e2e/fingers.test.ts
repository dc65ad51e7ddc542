import type { Locator } from '@playwright/test'
import { expect, openPage, test, topPage } from './app'
import { logIn, newUser } from './users'

const companyName = '杭州珩渡智能装备股份有限公司'

/**
 * Runs in the page. Tells which controls a tap on their middle misses. One that lies below a bar now is met further up
 * or down the page, so each counts only until it was met.
 */
function missedControls(screen: HTMLElement) {
  const controls = [...screen.querySelectorAll<HTMLElement>('button, a, input, [role=button], [role=link]')]
  const nameOf = (element: Element) => element.ariaLabel ?? element.textContent
  for (const control of controls) {
    const { x, y, width, height } = control.getClientRects()[0] ?? new DOMRect()
    const met = document.elementFromPoint(x + width / 2, y + height / 2)
    if (!width || !screen.contains(met) || !control.checkVisibility({ visibilityProperty: true })) continue
    if (control.contains(met)) control.dataset.missed = ''
    else control.dataset.missed ??= `${nameOf(control)} lies below ${nameOf(met!)}`
  }
  return controls.map(({ dataset }) => dataset.missed).filter(Boolean)
}

/** Runs in the page. Tells whether an element is in view down to its lower edge, with nothing over that. */
function isWhole([element]: Element[]) {
  if (!element) return false
  const { x, width, bottom } = element.getBoundingClientRect()
  return element.contains(document.elementFromPoint(x + width / 2, bottom - 2))
}

const up = [600, 580, 200].map((y) => ({ x: 100, y }))
const right = [60, 80, 300].map((x) => ({ x, y: 300 }))

async function swipe(screen: Locator, way = up) {
  const finger = await screen.page().context().newCDPSession(screen.page())
  // A second passes between the steps, so that the page rests where the finger leaves it.
  let timestamp = Date.now() / 1000
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: typeof way) =>
    finger.send('Input.dispatchTouchEvent', { type, timestamp: timestamp++, touchPoints })
  await touch('touchStart', way[0]!)
  for (const point of way.slice(1)) await touch('touchMove', point)
  await touch('touchEnd')
  await finger.detach()
}

/** Swipes down until the last part of a page, or the one at that place, is in view and every control was met. */
async function swipeThrough(screen: Locator, parts: Locator, place = 0) {
  await parts.first().waitFor()
  const missed = async () => {
    const controls = await screen.evaluate(missedControls)
    if (await parts.nth(place - 1).evaluateAll(isWhole)) return controls
    await swipe(screen)
    return ['The page goes on']
  }
  await expect.poll(missed, { intervals: [0, 50] }).toEqual([])
}

const hostedPage = (page: Locator) => page.frameLocator('iframe').locator('[data-page]:not(.is-covered)')

test('a finger meets every control from the home page to a record, and the end of each page', async ({
  page,
}) => {
  const top = topPage(page)
  const hosted = hostedPage(top)
  await logIn(page, newUser())
  await page.goto('/')
  await swipeThrough(top, top.locator('.company-row'))
  const representative = top.locator('.faren').last()
  const name = await representative.innerText()
  await representative.tap()
  await expect(hosted.getByRole('heading', { name })).toBeVisible()
  await swipeThrough(hosted, hosted.locator('.com-ent-item'))

  await openPage(page, '/pages/query/company/index/index')
  await top.getByPlaceholder('请输入企业名、人名等').fill('珩渡')
  await swipeThrough(top, top.locator('.company-row'), 10)
  await top.getByText('12,600万人民币').tap()
  await expect(hosted.getByRole('heading', { name: companyName })).toBeVisible()
  await swipeThrough(hosted, hosted.locator('.grid li'))

  // Browsers would move this tap to the number of past records beside it.
  const cell = hosted.locator('li', { has: page.getByLabel('被执行人2', { exact: true }) })
  await cell.locator('b').tap()
  await expect(top.getByRole('tab', { name: /^被执行人/ })).toHaveAttribute('aria-selected', 'true')
  await page.goBack()
  await hosted.getByRole('button', { name: '历史失信被执行人1' }).first().tap()
  const pastRecords = top.getByRole('tab', { name: '历史失信被执行人' })
  await expect(pastRecords).toHaveAttribute('aria-selected', 'true')
  await page.goBack()
  await hosted.getByRole('button', { name: '动产抵押3' }).tap()
  const mortgages = top.locator('.qh-list-item')
  await swipeThrough(top, mortgages)
  await mortgages.last().getByText('登记日期').tap()
  await expect(top.getByText('动产抵押登记信息')).toBeVisible()
  await swipeThrough(top, top.locator('dd'))
  await page.goBack()
  await expect(mortgages.first()).toBeVisible()
  await page.goBack()

  await hosted.getByRole('button', { name: '对外投资图' }).tap()
  await top.getByRole('button', { name: '横屏' }).tap()
  // Until the frame lies down, the same swipe would turn to the other graph.
  await expect(page.locator('#app')).toHaveClass(/is-landscape/)
  const holdings = top.locator('.ratio-item')
  await expect(holdings.nth(1)).toBeInViewport()
  await swipe(top, right)
  await expect(holdings.first()).not.toBeInViewport()
  await expect(top.getByRole('tab', { name: '对外投资图' })).toHaveAttribute('aria-selected', 'true')
})

test('a finger meets every company that is monitored or found as a customer', async ({ page }) => {
  const top = topPage(page)
  const user = newUser()
  user.account.monitors = Array.from({ length: 12 }, (_, index) => ({
    id: `M${index}`,
    type: 'ent',
    entityName: `${companyName}${index}`,
    monitorState: 1,
    startDate: '2026-01-01',
    endDate: '2027-01-01',
  }))
  await logIn(page, user)
  await openPage(page, '/pages/monitor/index')
  await top.getByRole('tab', { name: '监控列表' }).tap()
  await swipeThrough(top, top.locator('.monitor'), 12)

  const params = encodeURIComponent(JSON.stringify({ contact: 'all' }))
  await openPage(page, `/pages/multiCndSearch/searchResult/searchResult?params=${params}`)
  const customers = top.locator('.customer-row')
  await swipeThrough(top, customers, 10)
  const name = await customers.nth(9).locator('.name').innerText()
  await customers.nth(9).getByText('注册资本').tap()
  await expect(hostedPage(top).getByRole('heading', { name })).toBeVisible()
})

test('a wheel tells where a finger has turned it, also to people who want little motion', async ({
  page,
}) => {
  await page.goto('/')
  await page.getByRole('button', { name: '找客户' }).last().tap()
  await page.getByRole('button', { name: '开始日期' }).tap()
  const year = topPage(page).locator('.van-picker-column').first().locator('[class*=--selected]')
  const lastYear = await year.innerText()
  const { x, y } = (await year.boundingBox())!
  // What has just opened takes no touch yet.
  await expect(page.locator('.screen-shield')).toHaveCount(0)
  await swipe(
    topPage(page),
    [10, 30, 100].map((way) => ({ x: x + 10, y: y + way })),
  )
  await expect(year).not.toHaveText(lastYear)
})
