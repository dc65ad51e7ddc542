import { getDeviceEnv } from '@/common/device'
import { config } from '@/config'
import { osName } from '@/platform/device-probe'
import { externalOpener, openApp } from '@/platform/external-opener'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import { $lx } from './lanxi'
import { appendQueryStr, getCurrentPage } from './util'

/** Where the app comes from; phones of every brand are sent to the same page. */
export const getDownloadUrl = () => config.urlAppDownloadAndroid

/** Opens the app's page in the store of the phone. */
export const openMarket = () =>
  externalOpener.openStore(osName() === 'ios' ? config.urlAppDownloadIos : getDownloadUrl())

/** Goes on in the installed app, for visitors of the site on a phone. Without the app `callback` runs. */
export const callAppPlus = ({
  url,
  callback = () => $lx.navigateTo({ url }),
}: {
  url: PageUrl
  callback?: () => void
}) => openApp(url, config.urlMobile, callback)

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
