import { safeStorage } from './safe-storage'

const storage = safeStorage('localStorage')

/**
 * What the phone itself remembers about the app: permissions, the consent at the first start, developer
 * settings. It outlives the app's own data, which the user may clear.
 */
const prefix = 'phone:'

export const isPhoneKey = (key: string) => key.startsWith(prefix)

export const phoneMemory = {
  get: (key: string) => storage.get(prefix + key) ?? '',
  set: (key: string, value: string) => storage.set(prefix + key, value),
}
