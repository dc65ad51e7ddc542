import { isPhoneKey } from './phone-memory'
import { safeStorage } from './safe-storage'

const storage = safeStorage('localStorage')

const appEntries = () => storage.entries().filter(([key]) => !isPhoneKey(key))

/** The app's key-value storage on the phone. Values keep their type: records, numbers and texts come back as they went in. */
export const localStore = {
  /** The stored value, or an empty text for a key that nobody wrote. */
  get<T = string>(key: string): T | '' {
    const text = storage.get(key)
    if (text === undefined) return ''
    if (!text.startsWith(typed)) return text as T
    try {
      return JSON.parse(text.slice(typed.length)) as T
    } catch {
      return ''
    }
  },
  set(key: string, value: unknown) {
    storage.set(key, typeof value === 'string' ? value : typed + JSON.stringify(value ?? ''))
  },
  async setLater(key: string, value: unknown) {
    await Promise.resolve()
    localStore.set(key, value)
  },
  remove(key: string) {
    storage.remove(key)
  },
  clear() {
    for (const [key] of appEntries()) storage.remove(key)
  },
  /** Tells when another tab, or a page of the site inside the app, has changed a value; gives back how to stop. */
  onOtherChange(key: string, listener: () => void) {
    const hear = (event: StorageEvent) => event.key === key && listener()
    window.addEventListener('storage', hear)
    return () => window.removeEventListener('storage', hear)
  },
  keys: () => appEntries().map(([key]) => key),
  /** Used space in kilobytes, as phones report it. */
  size: () => Math.ceil(appEntries().reduce((sum, [key, value]) => sum + key.length + value.length, 0) / 512),
}

/** Marks a value that is not a text, so that the text "1" and the number 1 stay apart. */
const typed = 'json:'
