import { safeStorage } from './safe-storage'

const storage = safeStorage('sessionStorage')

/** What the app remembers for as long as it runs. A reload keeps it. */
export const runMemory = {
  get: (key: string) => storage.get(key) ?? '',
  set: (key: string, value: string) => storage.set(key, value),
  clear() {
    for (const [key] of storage.entries()) storage.remove(key)
  },
}
