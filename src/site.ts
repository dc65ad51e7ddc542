import { createApp, watch } from 'vue'
import App from './App.vue'
import { getAppUUID, setDeviceEnv } from './common/device'
import { globalData } from './common/global-data'
import { config } from './config'
import { run } from './hooks/auth'
import { watchOwner } from './hooks/page-owner'
import { findEntry, loadPage } from './pages'
import { onLaunch, restartAt } from './platform/app-runtime'
import { localStore } from './platform/local-store'
import { watchMouse } from './platform/mouse'
import { isCovered } from './platform/open-layers'
import { parseQuery } from './platform/page-address'
import { emitPageEvent, pageStack } from './platform/page-stack'
import { phoneFrame, watchScreenWidth } from './platform/phone'
import { hostBridge, waitingPage } from './platform/web-view-bridge'
import { connectRequests } from './connect-requests'
import { outsideAddress } from './outside-links'
import { userGuard } from './router'
import './styles/base.css'

/** What most openings need: the page of a company and the lists behind it. */
const loadUsualPages = () => {
  for (const path of ['detail/detail', 'module/list', 'middleware/list'])
    void loadPage(`pages/query/company/${path}`)
  void import('./pages/query/company/detail/component/company-blocks.vue')
}

/** Values with which the app introduces itself; a login is never taken from an address. */
const appKeys = [
  'token',
  'appUuid',
  'appDevice',
  'appEnv',
  'appFromPlatForm',
  't',
  'statusBarHeight',
  'appDeviceEnv',
  'appVersionCode',
]

const { pathname, hash, search } = location
const query = parseQuery((hash || search).slice(1))
const isHosted = hostBridge.isOwnFrame() && query.appDeviceEnv === 'Plus'
const ownQuery = Object.entries(query)
  .filter(([key]) => !appKeys.includes(key))
  .map(([key, value]) => `${key}=${value}`)
  .join('&')
const home = '/pages/index/index'

/** Where the site lies on its host. */
const sitePath = new URL(config.urlMobile).pathname
const pagePath = pathname.slice(sitePath.length)
const address = `${pagePath.length > 1 ? pagePath : home}${ownQuery && `?${ownQuery}`}`

// The query holds names and numbers of people: it stays out of the address bar and the history.
if (hash || search) history.replaceState(history.state, '', pathname)

setDeviceEnv(isHosted ? 'Plus' : 'H5')
connectRequests(isHosted ? 'Plus' : 'H5')
// Makes the installation's id, which a login on the first page needs before any request has made it.
getAppUUID()

if (isHosted) {
  let depth = 2
  phoneFrame().classList.add('is-hosted')
  if (query.statusBarHeight)
    phoneFrame().style.setProperty('--status-bar', `${Number(query.statusBarHeight) || 0}px`)
  const start = (first: string) =>
    pageStack.start(
      {
        findEntry,
        remote: {
          open: (navigation) => hostBridge.send({ type: 'web-view-open', navigation }),
          back: (delta) => hostBridge.send({ type: 'web-view-back', delta }),
          depth: () => depth,
        },
      },
      first,
    )
  if (address === waitingPage) loadUsualPages()
  else start(address)

  let hasShown = false
  hostBridge.listen((message) => {
    depth = message.depth
    const page = pageStack.top()
    if (message.event === 'open') {
      history.replaceState(history.state, '', sitePath + message.address!.split('?')[0])
      start(message.address!)
    } else if (message.event === 'login') {
      if (page) page.flags.isNavigateBackFromLogin = true
    } else if (message.event === 'back') pageStack.pressBack()
    else if (message.event === 'hide') emitPageEvent(page, 'hide')
    else if (hasShown) {
      // Whatever waited for a login runs now, or is dropped when none happened.
      run()
      emitPageEvent(page, 'show')
    } else hasShown = true
  })
  hostBridge.send({ type: 'web-view-ready' })
  watch(
    () => isCovered(pageStack.top()),
    (isCovered) => hostBridge.send({ type: 'web-view-covered', isCovered }),
  )
  watch(
    () => pageStack.top()?.title,
    (title) => title && hostBridge.post({ type: 'title', title }),
    { immediate: true },
  )
} else {
  const onLeave = () => {
    if (pageStack.top()?.route !== 'pages/index/index') pageStack.relaunch(home)
  }
  watchOwner(() => restartAt(`${sitePath}/`))
  // What an earlier run has left: the signature of a shared link, and what was monitored.
  localStore.set('set_app_sign', 0)
  globalData.page.refreshMonitorType = ''
  pageStack.start(
    { findEntry, guard: userGuard, onLeave, saveAs: 'open_site_pages' },
    outsideAddress(address),
  )
  onLaunch((target) => location.assign(target))
}

createApp(App).mount('#app')
watchScreenWidth()
watchMouse()
