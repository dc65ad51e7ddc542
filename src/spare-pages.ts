import { watch } from 'vue'
import { whenIdle } from '@/platform/phone'
import { pageStack } from '@/platform/page-stack'

/** The first screen has the phone to itself for this long. */
const firstDelay = 1000

/** Keeps a web view ready with the site loaded in it: a company then opens as quickly as a page of the app. */
export function keepSpareWebView() {
  const prepare = () => whenIdle(() => pageStack.prepare('/pages/tools/webviewNoTitle'), firstDelay)
  // One that could not load is tried again when the user has moved on.
  watch(pageStack.top, prepare, { immediate: true })
}
