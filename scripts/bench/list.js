import { rmSync } from 'node:fs'
import { join } from 'node:path'
import { build, preview } from 'vite'

const slowdown = 4
const runs = 15
const rows = 1000

const folder = 'scripts/bench'
const outDir = join(folder, 'dist')

/** Serves a page that the app itself doesn't have: one long list. */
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

/**
 * Lets a list grow page by page on a slow phone, and flings through it. Times are those of the page's own thread:
 * what other programs take from the processor is not the list's fault.
 */
export async function measureList(browser) {
  const { address, close } = await serveList()
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
  })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)

  const growTo = (count) => page.evaluate((count) => window.growTo(count), count)

  async function longestTask(action) {
    await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline'] })
    await action()
    const { traceEvents } = JSON.parse((await browser.stopTracing()).toString())
    const main = traceEvents.find(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain')
    const tasks = traceEvents.filter(({ name, pid, tid }) => name === 'RunTask' && pid === main.pid && tid === main.tid)
    return Math.max(...tasks.map(({ tdur }) => tdur / 1000))
  }

  async function timeSpent() {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'TaskDuration').value * 1000
  }

  async function timeNextPage() {
    const times = []
    for (let run = 0; run < runs; run++) {
      const before = await timeSpent()
      await page.evaluate(() => window.addPage())
      times.push((await timeSpent()) - before)
      await page.evaluate(() => window.dropPage())
    }
    return median(times)
  }

  try {
    await page.goto(address)
    await growTo(rows)
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
    await devtools.send('HeapProfiler.collectGarbage')
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })

    const fling = { x: 180, y: 400, yDistance: 40_000, speed: 8000 }
    const task = await longestTask(() => devtools.send('Input.synthesizeScrollGesture', fling))
    await growTo(rows - 10)
    const last = await timeNextPage()
    await growTo(10)
    const second = await timeNextPage()

    return [
      { name: `Longest task while ${rows} rows scroll`, value: task, unit: 'ms' },
      { name: 'Second page of ten rows', value: second, unit: 'ms' },
      { name: `Page ${rows / 10}`, value: last, unit: 'ms' },
      { name: `Page ${rows / 10} against the second`, value: last / second, unit: '×' },
    ]
  } finally {
    await context.close()
    await close()
  }
}
