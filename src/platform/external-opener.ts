import { osName } from './device-probe'
import { permissionAccess } from './permission-access'

/** A new tab, without a way back into the app for the page in it. */
function openTab(address: string) {
  const link = document.createElement('a')
  link.href = address
  link.target = '_blank'
  link.rel = 'noopener noreferrer'
  link.click()
}

const webAddress = /^https?:\/\//i
const storeAddress = /^(market|appmarket|itms-apps):\/\//i

export const externalOpener = {
  /** Opens a web address in the phone's browser; fails for anything else. */
  open(address: string) {
    if (!webAddress.test(address)) throw new Error('Only web addresses open outside the app')
    openTab(address)
  },

  dial(number: string) {
    const digits = number.replace(/[^\d+*#]/g, '')
    if (!digits) throw new Error('There is no number to dial')
    location.href = `tel:${encodeURIComponent(digits)}`
  },

  /** Opens the app's page in the phone's store: an address of the store app or its web page. */
  openStore(address: string) {
    if (storeAddress.test(address)) location.href = address
    else externalOpener.open(address)
  },

  openSettings: () => permissionAccess.openSettings(),
}

/** How long a phone takes to open another app, in ms. */
const openDelay = 500

/** From the site in a phone's browser to a page of the installed app. Without the app the other action runs. */
export function openApp(page: string, site: string, otherwise: () => void) {
  // On iPhones links to the site belong to the app.
  if (osName() === 'ios') {
    location.href = site + page
    return
  }
  location.href = `lanxi://h5${page}`
  setTimeout(() => document.hidden || otherwise(), openDelay)
}
