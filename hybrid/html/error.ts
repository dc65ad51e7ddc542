import { createApp } from 'vue'
import { PageQuery, parseAddress, parseQuery } from '@/platform/page-address'
import { hostBridge } from '@/platform/web-view-bridge'
import '@/styles/base.css'
import ErrorPage from './error.vue'
import { explainsFailure } from './failed-document'

const failed = new PageQuery(parseQuery(location.search.slice(1))).text('url')
const asked = new PageQuery(parseAddress(failed).options)

if (hostBridge.isOwnFrame() && explainsFailure(failed)) {
  const title = asked.text('title') || '下载PDF'
  document.title = title
  createApp(ErrorPage, { title, isDownload: asked.has('v') }).mount('#app')
}
