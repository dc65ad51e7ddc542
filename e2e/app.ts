import { test as base, type Locator, type Page } from '@playwright/test'
import { serveSample } from '../sample/server'

/** The app in a phone's browser. Each worker has a server of its own, so that tests don't log each other out. */
export const test = base.extend<{ isFirstStart: boolean }, { address: string }>({
  address: [
    async ({}, use) => {
      const { address, close } = await serveSample(0)
      await use(address)
      close()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ address }, use) => use(address),
  isFirstStart: [false, { option: true }],
  context: async ({ context, address, isFirstStart }, use) => {
    // The user has agreed to the terms.
    if (!isFirstStart)
      await context.addInitScript((app) => {
        if (origin === app) localStorage.setItem('phone:consent', '2026-01-01')
      }, address)
    await use(context)
  },
  page: async ({ page }, use) => {
    const errors: Error[] = []
    page.on('pageerror', (error) => errors.push(error))
    await use(page)
    expect(errors).toEqual([])
  },
})

export const { expect } = base

export const appPage = (page: Page, path: string) => page.locator(`[data-page="${path}"]`)

/** The page on top. A hosted one may stand before older ones in the document, since its frame waited there. */
export const topPage = (page: Page) => page.locator('[data-page]:not(.is-covered)').last()

/** Something small of the site, where the app's storage can be filled before it starts. */
export const openStore = (page: Page) => page.goto('/static/icons/logo.svg')

/** Opens the app as if it was reloaded with these pages on top of the home page. */
export async function openPage(page: Page, ...urls: string[]) {
  await openStore(page)
  await page.evaluate((addresses) => {
    sessionStorage.setItem('open_pages', JSON.stringify(['/pages/index/index', ...addresses]))
    history.replaceState({}, '', '/')
  }, urls)
  await page.reload()
}

/** Taps the title of a drop-down menu until it is open: a tap right after the last one doesn't count. */
export const openMenu = (title: Locator) =>
  expect(async () => {
    await title.click()
    await expect(title).toHaveAttribute('aria-expanded', 'true', { timeout: 500 })
  }).toPass()
