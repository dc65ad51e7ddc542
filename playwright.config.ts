import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/browser.js'

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results/browser',
  globalSetup: './e2e/build.ts',
  fullyParallel: true,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  // `npm test` names the tests that needed it.
  retries: 1,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'line',
  use: {
    viewport: { width: 375, height: 812 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    // A tap into a hosted page would miss while that page still slides in.
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
    // Without a language a browser can't name the files that it saves.
    launchOptions: { executablePath: findBrowser(), env: { ...process.env, LC_ALL: 'C.UTF-8' } },
  },
})
