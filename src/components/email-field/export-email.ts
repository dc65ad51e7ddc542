import { localStore } from '@/platform/local-store'

const key = 'export_email'

/** The address that last received an export; empty after one that was sent nowhere. */
export const exportEmail = {
  get: () => localStore.get(key) || '',
  set: (address: string) => localStore.set(key, address),
}
