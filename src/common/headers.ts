import { localStore } from '@/platform/local-store'
import { getAppEnv, getAppUUID, getDevice, getDeviceInfo } from './device'
import { storedToken } from './login'
import { getAppFromPlatform, getCurrentVersion, getCurrentVersionCode } from './version'

/** Headers hold plain signs only. */
const headerText = (text: string) => (/^[\x20-\x7e]*$/.test(text) ? text : encodeURIComponent(text))

/** What every request tells of the user, the app and the device. */
export function getAuthHeader(): Record<string, string> {
  const { deviceBrand, deviceModel } = getDeviceInfo()
  const headers = {
    Authorization: storedToken(),
    'app-version': getCurrentVersion(),
    'app-versionCode': String(getCurrentVersionCode()),
    'app-env': getAppEnv(),
    'app-device': getDevice(),
    'app-uuid': getAppUUID(),
    'app-fromPlatform': getAppFromPlatform(),
    'mobile-brand': headerText(deviceBrand),
    'mobile-model': headerText(deviceModel),
  }
  const isShared = String(localStore.get('set_app_sign')) === '1'
  return isShared ? { ...headers, 'app-sign': localStore.get('app_sign') } : headers
}
