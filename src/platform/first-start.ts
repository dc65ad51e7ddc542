import { quit } from './app-runtime'
import { osName } from './device-probe'
import { laterComponent } from './later-component'
import { askOver } from './overlay'
import { phoneMemory } from './phone-memory'

const consentKey = 'consent'
const FirstStart = laterComponent(() => import('./first-start.vue'))

/**
 * On Android the phone asks for consent at the first start, before the app runs. Ends once the user has
 * agreed; a refusal quits. The documents stand at the given address of the mobile site.
 */
export async function firstStartConsent(site: string) {
  if (osName() !== 'android' || phoneMemory.get(consentKey)) return
  if (!(await askOver<boolean>(FirstStart, { site }))) {
    await quit()
    await new Promise(() => {})
  }
  phoneMemory.set(consentKey, new Date().toISOString())
}
