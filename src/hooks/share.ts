import { config } from '@/config'
import { externalOpener } from '@/platform/external-opener'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import { getDeviceEnv } from './device'
import { appendQueryStr, getCurrentPage } from './util'

/** Where the app comes from; phones of every brand are sent to the same page. */
export const getDownloadUrl = () => config.urlAppDownloadAndroid

/** Opens the page on top anew, with more values in its query. */
export function registerSuccess(query: Record<string, unknown>) {
  const page = getCurrentPage()
  if (page) pageStack.redirect(appendQueryStr(`/${page.route}` as PageUrl, query))
}

/** Offers the app to visitors of the site; whoever has it needs nothing. False when nothing happened. */
export function appDownload() {
  if (getDeviceEnv() !== 'H5') return false
  externalOpener.openStore(getDownloadUrl())
  return true
}
