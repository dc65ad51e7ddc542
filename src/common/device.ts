import { config } from '@/config'
import { deviceInfo, osName, systemInfo, type SystemInfo } from '@/platform/device-probe'
import { localStore } from '@/platform/local-store'
import { screenHeight, screenWidth } from '@/platform/phone'
import { screenControl } from '@/platform/screen-control'
import { getPrivacyState } from './consent'
import { sleepTimer, uuid } from './timing'

const systemInfoKey = 'LOCAL_STORAGE_SYSTEMINFO_STATE'

/** What is told of the device before the user agreed to anything. */
const fallbackSystemInfo = (): Partial<SystemInfo> =>
  osName() === 'ios'
    ? { osName: 'ios', platform: 'ios', screenWidth: 375, statusBarHeight: 48 }
    : { osName: 'android', platform: 'android', screenWidth: 360, statusBarHeight: 24 }

let knownSystem: Partial<SystemInfo> | undefined

function storedSystemInfo() {
  try {
    return JSON.parse(localStore.get(systemInfoKey)) as Partial<SystemInfo>
  } catch {
    return undefined
  }
}

/** The device's values; it is read only after consent. */
export function getSystemInfo(refresh = false): Partial<SystemInfo> {
  if (knownSystem && !refresh) return knownSystem
  knownSystem = storedSystemInfo() ?? knownSystem
  if (getPrivacyState() && (!knownSystem || refresh)) knownSystem = systemInfo()
  if (!knownSystem) return fallbackSystemInfo()
  localStore.set(systemInfoKey, JSON.stringify(knownSystem))
  return knownSystem
}

/** Which face of the app runs: the app, a page of the site inside it, or the site in a browser. */
export type DeviceEnv = 'APP-PLUS' | 'Plus' | 'H5'

let deviceEnv: DeviceEnv = 'APP-PLUS'
export const getDeviceEnv = () => deviceEnv
export function setDeviceEnv(env: DeviceEnv) {
  deviceEnv = env
}

export function getDevice() {
  const device = localStore.get('app_device') || getSystemInfo().osName || osName()
  localStore.set('app_device', device)
  return device
}

/** As the pages have it, also before the device may be asked. */
export { statusBarHeight as getStatusBarHeight } from '@/platform/device-probe'

let appUuid = ''
export function getAppUUID() {
  appUuid ||= localStore.get('app_uuid')
  if (!appUuid) {
    appUuid = newInstallationId()
    void localStore.setLater('app_uuid', appUuid)
  }
  return appUuid
}

export const newInstallationId = () => `RANDOM-${uuid()}`

let appEnv = ''
export function getAppEnv() {
  if (!appEnv) {
    appEnv = config.appEnv
    void localStore.setLater('app_env', appEnv)
  }
  return appEnv
}

let knownDevice: { deviceBrand: string; deviceModel: string } | undefined
export function getDeviceInfo() {
  if (!knownDevice) {
    const { brand, model } = deviceInfo()
    if (brand) void localStore.setLater('mobile_brand', brand)
    if (model) void localStore.setLater('mobile_model', model)
    knownDevice = { deviceBrand: brand || 'unknown', deviceModel: model || 'unknown' }
  }
  return knownDevice
}

/** Turns the screen; without a flag back to portrait. */
export function toggleOrientation(isLandscape = false) {
  screenControl.setFullScreen(isLandscape)
  void screenControl.lockOrientation(isLandscape ? 'landscape-primary' : 'portrait-primary')
  return isLandscape
}

const turnStep = 50

/** Ends once the screen has turned. */
export async function isOrientationComplete(isLandscape = false): Promise<true> {
  while (isLandscape ? screenWidth() <= screenHeight() : screenWidth() >= screenHeight())
    await sleepTimer(turnStep)
  return true
}
