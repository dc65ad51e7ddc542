// How heavy and how quick the app is on a slow phone. Times leave out the movement of pages.
import { findBrowser, installBrowser } from './browser.js'
import { build, install, need } from './project.js'

need(await install())
need(await installBrowser())
need(await build())

const { register } = await import('tsx/esm/api')
register()
const { chromium } = await import('@playwright/test')
const { accounts, signIn } = await import('../sample/accounts.ts')
const { createOrder, findOrder, readinessOf } = await import('../sample/orders.ts')
const { serveSample } = await import('../sample/server.ts')
const { companies } = await import('../sample/world/index.ts')
const { measureList } = await import('./bench/list.js')

const runs = 7
const slowdown = 4

/** A company whose data is there when the page asks for it. */
const { orderNo } = createOrder({ name: companies[0].name, keyType: 'ent' }, {})
readinessOf(findOrder(orderNo))

const companyPage = {
  url: `/pages/query/company/detail/detail?orderNo=${orderNo}`,
  content: '.who h2',
  isHosted: true,
}
const patentList = { url: '/pages/query/company/module/list', content: '.qh-list-item', isHosted: true }
/** A page that the app doesn't have: it only says so, which is the least that a page can do. */
const emptyPage = { url: '/pages/empty' }
/** Carried with the app; it loads what all of its pages share and stays blank unless a document failed. */
const emptyFrame = '/hybrid/html/error.html'

const weights = [
  { name: 'First tab', url: '/pages/index/index' },
  { name: 'Hosted company page', ...companyPage },
]

const taps = [
  { name: 'Empty page', ...emptyPage },
  { name: 'Login page', url: '/pages/user/login/login', against: 'Empty page' },
  { name: 'Empty frame', frame: emptyFrame },
  { name: 'Company from a search hit', ...companyPage, findButton: findHit, against: 'Empty frame' },
  { name: "Patents from the company's page", ...patentList, findButton: findCell, against: 'Empty frame' },
]

const { address, close } = await serveSample(0)
const browser = await chromium.launch({ executablePath: findBrowser() })

/** A phone that has never seen the app, but whose user has agreed to the terms. */
async function newPhone(work) {
  const context = await browser.newContext({
    baseURL: address,
    viewport: { width: 375, height: 812 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    reducedMotion: 'reduce',
  })
  try {
    await context.addInitScript(prepare)
    const page = await context.newPage()
    const devtools = await context.newCDPSession(page)
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
    return await work(page, devtools)
  } finally {
    await context.close()
  }
}

/** Runs in every page before its own scripts. */
function prepare() {
  localStorage.setItem('phone:consent', 'bench')

  const longestWait = 60_000
  const documents = ({ isHosted }) =>
    isHosted ? [...document.querySelectorAll('iframe')].map((frame) => frame.contentDocument) : [document]

  /** Ends with the time at which a page, or what counts in it, has been painted. */
  window.painted = ({ url, content = '.page-scroller > *', ...place }) =>
    new Promise((done, fail) => {
      const wanted = `[data-page="${url.slice(1).split('?')[0]}"] ${content}`
      const deadline = performance.now() + longestWait
      const look = () => {
        if (documents(place).some((root) => root?.querySelector(wanted)?.getBoundingClientRect().height))
          setTimeout(() => done(performance.now()))
        else if (performance.now() > deadline) fail(new Error(`${url} never showed ${wanted}`))
        else requestAnimationFrame(look)
      }
      requestAnimationFrame(look)
    })

  /** Puts an address in a frame of its own and ends when that has loaded. */
  window.framed = (source) =>
    new Promise((done) => {
      const frame = document.createElement('iframe')
      frame.style = 'position: fixed; inset: 0; width: 100%; height: 100%'
      frame.src = source
      frame.onload = () => requestAnimationFrame(() => setTimeout(() => done(performance.now())))
      document.body.append(frame)
    })
}

const weigh = (place) =>
  newPhone(async (page, devtools) => {
    const files = new Map()
    let bytes = 0
    devtools.on('Network.responseReceived', ({ requestId, response }) => files.set(requestId, response))
    devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
      const { mimeType, encodedDataLength: headers } = files.get(requestId)
      if (/javascript|css/.test(mimeType)) bytes += encodedDataLength - headers
    })
    await devtools.send('Network.enable')
    if (place.isHosted) {
      await page.goto('/h5/static/version.json')
      await page.evaluate((url) => {
        const frame = document.createElement('iframe')
        frame.src = `/h5${url.replace('?', '#')}&appDeviceEnv=Plus`
        document.body.append(frame)
      }, place.url)
    } else await page.goto('/', { waitUntil: 'commit' })
    await page.evaluate((place) => window.painted(place), place)
    return bytes
  })

/** A button over everything that opens a page of the app, or nothing. */
async function addButton(page, { url }) {
  await page.evaluate((url) => {
    const { $pages } = document.querySelector('#screen')._vnode.appContext.config.globalProperties
    const button = document.createElement('button')
    button.id = 'opener'
    button.style = 'position: fixed; inset: 0; z-index: 99999'
    button.addEventListener('click', () => {
      button.remove()
      if (url) $pages.push(url)
    })
    document.body.append(button)
  }, url)
  return page.locator('#opener')
}

/** Types a company's name into the search, as a user does, and finds the hit. */
async function findHit(page) {
  await page.getByRole('button', { name: '请输入企业名、人名等' }).first().tap()
  await page.getByPlaceholder('请输入企业名、人名等').fill(companies[0].name)
  const hit = page.locator('.results h3 button').first()
  await hit.waitFor()
  await page.waitForLoadState('networkidle')
  return hit
}

/** Logs in, opens a company and finds the cell of its patents. */
async function findCell(page) {
  const { token, user } = signIn(accounts[0])
  await page.evaluate(
    ([token, user]) => {
      localStorage.setItem('token', token)
      localStorage.setItem('user', user)
    },
    [token, `json:${JSON.stringify(user)}`],
  )
  await page.reload()
  await page.waitForFunction(() => window.frames.length)
  await (await addButton(page, companyPage)).tap()
  const company = page.locator('[data-page$="webviewNoTitle"] iframe').contentFrame()
  const cell = company.getByRole('button', { name: /^专利/ })
  await cell.scrollIntoViewIfNeeded()
  // Nobody taps sooner, and by then the page has loaded what it doesn't show at first.
  await page.waitForTimeout(4000)
  return cell
}

const timeTap = ({ findButton = addButton, ...place }) =>
  newPhone(async (page) => {
    await page.goto('/')
    // The last thing that a start does is to load the frame in which the next company will open.
    await page.waitForFunction(() => window.frames.length)
    await page.waitForLoadState('networkidle')
    const button = await findButton(page, place)
    await button.evaluate((element, place) => {
      element.addEventListener('click', ({ timeStamp }) => {
        const { top } = window
        const start = timeStamp + performance.timeOrigin - top.performance.timeOrigin
        const end = place.frame ? top.framed(place.frame) : top.painted(place)
        top.tapTime = end.then((time) => time - start)
      })
    }, place)
    await button.tap()
    return page.evaluate(() => window.tapTime)
  })

/** Measures the rows in turn, so that a busy moment of the machine hits them all; the medians by name. */
async function medians(measure, rows) {
  const values = new Map(rows.map(({ name }) => [name, []]))
  for (let run = 0; run < runs; run++) for (const row of rows) values.get(row.name).push(await measure(row))
  const middle = (list) => list.sort((one, other) => one - other)[Math.floor(runs / 2)]
  return new Map([...values].map(([name, list]) => [name, middle(list)]))
}

const print = (name, ...values) => console.log(name.padEnd(42), ...values.map((value) => value.padStart(10)))

console.log(`Median of ${runs} runs, processor slowed ${slowdown} times\n`)

print('Script and style', 'kB')
for (const [name, bytes] of await medians(weigh, weights)) print(name, (bytes / 1000).toFixed(1))

console.log()
print('From tap to paint', 'ms', '× empty')
const times = await medians(timeTap, taps)
for (const { name, against } of taps)
  print(name, times.get(name).toFixed(0), against ? (times.get(name) / times.get(against)).toFixed(2) : '')

console.log()
print('Long list')
for (const { name, value, unit } of await measureList(browser)) print(name, value.toFixed(1), unit)

await browser.close()
close()
