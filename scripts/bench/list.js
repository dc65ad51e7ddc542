import { rmSync } from 'node:fs'
import { join } from 'node:path'
import { build, preview } from 'vite'

const slowdown = 4
const runs = 7
const rows = 1000

const folder = 'scripts/bench'
const outDir = join(folder, 'dist')

/** Serves a page of its own, which the app doesn't have: one long list. */
async function serveList() {
  const input = join(folder, 'list/index.html')
  const settings = { logLevel: 'error', build: { outDir, copyPublicDir: false, rollupOptions: { input } } }
  await build(settings)
  const server = await preview({ ...settings, preview: { port: 0 } })
  return {
    address: `${server.resolvedUrls.local[0]}${folder}/list/index.html`,
    async close() {
      await server.close()
      rmSync(outDir, { recursive: true })
    },
  }
}

const median = (values) => values.sort((one, other) => one - other)[Math.floor(values.length / 2)]

/** How long it takes to add ten rows to those that are there. */
async function timeNextPage(page, count) {
  const times = []
  for (let run = 0; run < runs; run++) {
    await page.evaluate((count) => window.show(count), count)
    times.push(await page.evaluate(() => window.addPage()))
  }
  return median(times)
}

/** The longest time for which the page could not answer a finger, in ms. */
async function longestTask(browser, page, action) {
  await browser.startTracing(page, { categories: ['toplevel'] })
  await action()
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString())
  const threads = traceEvents
    .filter(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain')
    .map(({ pid, tid }) => `${pid} ${tid}`)
  const tasks = traceEvents.filter(({ ph, pid, tid }) => ph === 'X' && threads.includes(`${pid} ${tid}`))
  return Math.max(...tasks.map(({ dur }) => dur / 1000))
}

/** Flings through a long list and lets it grow, as measured on a slow phone. */
export async function measureList(browser) {
  const { address, close } = await serveList()
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
  })
  try {
    const page = await context.newPage()
    const devtools = await context.newCDPSession(page)
    await page.goto(address)
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })

    await timeNextPage(page, rows)
    const second = await timeNextPage(page, 10)
    const last = await timeNextPage(page, rows - 10)

    await page.evaluate((rows) => window.show(rows), rows)
    const fling = { x: 180, y: 400, yDistance: 50_000, speed: 10_000, gestureSourceType: 'touch' }
    const task = await longestTask(browser, page, () => devtools.send('Input.synthesizeScrollGesture', fling))
    return [
      { name: `Longest task, ${rows} rows`, value: task, unit: 'ms' },
      { name: 'Second page', value: second, unit: 'ms' },
      { name: `Page ${rows / 10}`, value: last, unit: 'ms' },
      { name: `Page ${rows / 10} / second`, value: last / second, unit: '×' },
    ]
  } finally {
    await context.close()
    await close()
  }
}
