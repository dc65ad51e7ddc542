import { phoneFrame, screenHeight, screenWidth } from './phone'
import { phoneMemory } from './phone-memory'

export type OsName = 'ios' | 'android'

export interface SystemInfo {
  osName: OsName
  platform: OsName
  osVersion: string
  brand: string
  model: string
  deviceId: string
  screenWidth: number
  screenHeight: number
  windowWidth: number
  windowHeight: number
  statusBarHeight: number
}

export const appVersion = { name: __APP_VERSION__, code: __APP_VERSION_CODE__ }

const isApple = () =>
  /iPhone|iPad|iPod/.test(navigator.userAgent) ||
  // Tablets call themselves a desktop computer.
  (/Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1)

/** The developer setting `os` of the phone decides, so that both kinds can be tried out anywhere. */
export function osName(): OsName {
  const chosen = phoneMemory.get('os')
  if (chosen === 'ios' || chosen === 'android') return chosen
  return isApple() ? 'ios' : 'android'
}

/** A computer has a mouse or the like. */
export const isPhone = () => window.matchMedia('(pointer: coarse)').matches

/** WeChat shows web pages in a browser of its own. */
export const isWechatBrowser = () => /MicroMessenger/i.test(navigator.userAgent)

const brands = /HUAWEI|HONOR|Xiaomi|OPPO|vivo|samsung|Meizu|Lenovo/i

/** Browsers tell little: an empty text stands for what they keep to themselves. */
export function deviceInfo() {
  const agent = navigator.userAgent
  if (isApple()) return { brand: 'Apple', model: agent.match(/iPhone|iPad|iPod/)?.[0] ?? 'iPad' }
  const model = agent.match(/Android [\d.]+; ([^;)]+?)(?: Build|\))/)?.[1] ?? ''
  return { brand: agent.match(brands)?.[0] ?? '', model: model === 'K' ? '' : model }
}

const osVersion = () =>
  navigator.userAgent.match(/(?:Android|OS) (\d[\d._]*)/)?.[1]?.replaceAll('_', '.') ?? ''

function deviceId() {
  if (!phoneMemory.get('id'))
    phoneMemory.set('id', Array.from(crypto.getRandomValues(new Uint32Array(4)), hex).join(''))
  return phoneMemory.get('id')
}
const hex = (part: number) => part.toString(16).padStart(8, '0')

export const statusBarHeight = () =>
  Number.parseFloat(getComputedStyle(phoneFrame()).getPropertyValue('--status-bar')) || 0

export const systemInfo = (): SystemInfo => ({
  osName: osName(),
  platform: osName(),
  osVersion: osVersion(),
  ...deviceInfo(),
  deviceId: deviceId(),
  screenWidth: screenWidth(),
  screenHeight: screenHeight(),
  windowWidth: screenWidth(),
  windowHeight: screenHeight(),
  statusBarHeight: statusBarHeight(),
})
