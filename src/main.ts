import { createApp } from 'vue'
import App from './App.vue'
import { log, logFailure } from './common/log'
import { config } from './config'
import { watchOwner } from './hooks/page-owner'
import { findEntry } from './pages'
import { restart, startRuntime } from './platform/app-runtime'
import { firstStartConsent } from './platform/first-start'
import { watchMouse } from './platform/mouse'
import { pageStack } from './platform/page-stack'
import { watchScreenWidth } from './platform/phone'
import { guard, onLeave } from './router'
import { connectRequests } from './connect-requests'
import { rootApp } from './root-app'
import { keepSpareWebView } from './spare-pages'
import './styles/base.css'

watchScreenWidth()
watchMouse()

void firstStartConsent(config.urlMobile).then(() => {
  connectRequests('APP-PLUS')
  // What was typed as one user must not be sent as another.
  watchOwner(restart)
  startRuntime({
    onShow: rootApp.onShow,
    onHide: () => log('应用进入后台'),
    onError: (error) => logFailure('未处理的错误', error),
  })
  pageStack.start(
    { findEntry, guard, onLeave: () => void onLeave(), isBackHeardOnFirst: true, saveAs: 'open_pages' },
    '/pages/index/index',
  )
  const app = createApp(App)
  /** Lets `npm run bench` open any page. */
  app.config.globalProperties.$pages = pageStack
  app.mount('#screen')
  void rootApp.onLaunch()
  rootApp.onShow()
  keepSpareWebView()
})
