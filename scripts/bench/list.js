import { rmSync } from 'node:fs'
import { join } from 'node:path'
import { build, preview } from 'vite'

const slowdown = 4
const runs = 15
const pages = 100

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

/** A slow phone that shows the list with a number of pages. */
async function openList(context, address, count) {
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await page.goto(address)
  // Every list has been long once, so that the browser has compiled the same code for all of them.
  for (const reached of [pages, count]) await page.evaluate((reached) => window.growTo(reached), reached)
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  await devtools.send('HeapProfiler.collectGarbage')
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  return { page, devtools }
}

/** The longest time in ms for which a fling kept the page from answering a finger. */
async function longestTask(browser, { page, devtools }) {
  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline'] })
  await devtools.send('Input.synthesizeScrollGesture', { x: 180, y: 400, yDistance: 40_000, speed: 8000 })
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString())
  const main = traceEvents.find(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain')
  const tasks = traceEvents.filter(
    ({ name, pid, tid }) => name === 'RunTask' && pid === main.pid && tid === main.tid,
  )
  return Math.max(...tasks.map(({ tdur }) => tdur / 1000))
}

async function timeNextPage({ page, devtools }) {
  const timeSpent = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'TaskDuration').value * 1000
  }
  const before = await timeSpent()
  await page.evaluate(() => window.addPage())
  const after = await timeSpent()
  await page.evaluate(() => window.dropPage())
  return after - before
}

const median = (values) => values.sort((one, other) => one - other)[Math.floor(values.length / 2)]

/**
 * Flings through a long list, and adds a page of ten rows to a short one and to a long one. Times are those of the
 * page's own thread: what other programs take from the processor is not the list's fault.
 */
export async function measureList(browser) {
  const { address, close } = await serveList()
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
  })
  try {
    const long = await openList(context, address, pages - 1)
    const task = await longestTask(browser, long)

    const short = await openList(context, address, 1)
    const times = { short: [], long: [] }
    for (let run = 0; run < runs; run++) {
      times.short.push(await timeNextPage(short))
      times.long.push(await timeNextPage(long))
    }
    const [second, last] = [median(times.short), median(times.long)]
    return [
      { name: `Longest task, ${pages * 10} rows`, value: task, unit: 'ms' },
      { name: 'Second page', value: second, unit: 'ms' },
      { name: `Page ${pages}`, value: last, unit: 'ms' },
      { name: `Page ${pages} / second`, value: last / second, unit: '×' },
    ]
  } finally {
    await context.close()
    await close()
  }
}
