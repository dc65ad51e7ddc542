import { config } from '@/config'
import { externalOpener } from '@/platform/external-opener'
import { getDeviceEnv } from './device'

/** Where the app comes from; phones of every brand are sent to the same page. */
const getDownloadUrl = () => config.urlAppDownloadAndroid

/** Offers the app to visitors of the site; whoever has it needs nothing. False when nothing happened. */
export function appDownload() {
  if (getDeviceEnv() !== 'H5') return false
  externalOpener.openStore(getDownloadUrl())
  return true
}
