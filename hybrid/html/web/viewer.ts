import { createApp } from 'vue'
import { PageQuery, parseQuery } from '@/platform/page-address'
import { hostBridge } from '@/platform/web-view-bridge'
import '@/styles/base.css'
import { textsFor } from './texts'
import Viewer from './viewer.vue'

/** Only the app says what to show: anybody can write a link, and its document would pass for one of the service. */
const query = new PageQuery(hostBridge.isOwnFrame() ? parseQuery(location.search.slice(1)) : {})
const title = query.text('title')
const { locale, texts } = textsFor(navigator.languages)

if (title) document.title = title
document.documentElement.lang = locale
createApp(Viewer, { title, file: query.text('file'), isDownload: query.text('v') === '1', texts }).mount(
  '#app',
)
hostBridge.send({ type: 'web-view-ready' })
