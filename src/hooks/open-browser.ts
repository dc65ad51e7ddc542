import { getDeviceEnv } from '@/common/device'
import { log } from '@/common/log'
import { externalOpener } from '@/platform/external-opener'
import { pageStack } from '@/platform/page-stack'
import { appendQueryStr } from './util'

/** Opens somebody else's web page: a hosted page asks the app to show it, every other one the browser. */
export function openBrowser(url: string) {
  log('打开外部网页', url)
  if (getDeviceEnv() === 'Plus') pageStack.push(appendQueryStr('/pages/tools/webview', { url }))
  else externalOpener.open(url)
}
