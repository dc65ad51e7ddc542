import { localStore } from '@/platform/local-store'

const key = 'export_email'

/** The address that last received an export. */
export const exportEmail = {
  get: () => localStore.get(key) || '',
  set: (address: string) => address && localStore.set(key, address),
}
