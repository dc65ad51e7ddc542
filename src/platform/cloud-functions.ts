import type { OneTapAuthorisation } from './sign-in-providers'
import { isSample } from './sample-mode'

export const cloudFunctions = {
  /** The phone number behind a one-tap authorisation. */
  async getMobile(authorisation: OneTapAuthorisation) {
    if (!isSample) throw new Error('There is no cloud function to ask')
    const { askProvider } = await import('./simulated/providers')
    const { phoneNumber } = await askProvider<{ phoneNumber: string }>('get-mobile', authorisation)
    return phoneNumber
  },
}
