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
