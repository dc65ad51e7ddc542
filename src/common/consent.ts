import { osName } from '@/platform/device-probe'
import { localStore } from '@/platform/local-store'

const consentKey = 'LOCAL_STORAGE_PRIVACY_STATE'

/** When the user agreed to the agreement and the privacy policy. */
interface PrivacyRecord {
  timestamp: number
}

let known: PrivacyRecord | undefined

export function getPrivacyLocal() {
  if (known) return known
  try {
    const record = JSON.parse(localStore.get(consentKey)) as PrivacyRecord | null
    if (record?.timestamp) known = record
  } catch {
    // Nothing readable is no consent.
  }
  return known
}

export function updatePrivacyLocal() {
  known = { timestamp: Date.now() }
  localStore.set(consentKey, JSON.stringify(known))
}

/** On Android the system asked at the first start, before the app ran. */
export const getPrivacyState = () => Boolean(getPrivacyLocal()) || osName() === 'android'
