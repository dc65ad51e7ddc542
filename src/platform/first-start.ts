import { quit } from './app-runtime'
import { osName } from './device-probe'
import { askOver } from './overlay'
import { phoneMemory } from './phone-memory'

const consentKey = 'consent'

/**
 * On Android the phone asks for consent at the first start, before the app runs. Ends once the user has
 * agreed; a refusal quits. The documents stand at the given address of the mobile site.
 */
export async function firstStartConsent(site: string) {
  if (osName() !== 'android' || phoneMemory.get(consentKey)) return
  const { default: FirstStart } = await import('./first-start.vue')
  if (!(await askOver<boolean>(FirstStart, { site }))) {
    await quit()
    await new Promise(() => {})
  }
  phoneMemory.set(consentKey, new Date().toISOString())
}
