import { localStore } from '@/platform/local-store'

/** What pages tell each other for as long as the app runs. */
export const globalData = {
  /** Every return to the front checks the stored login. */
  checkVersion: false,
  token: '',
  page: {
    /** "ent" or "per" after a change of the monitors, so that their list loads anew. Hosted pages tell the app. */
    get refreshMonitorType(): string {
      return localStore.get('refreshMonitorType')
    },
    set refreshMonitorType(type: string) {
      localStore.set('refreshMonitorType', type)
    },
  },
  /** The launch link that came last. */
  extinfo: { route: '', path: '', query: {} as Record<string, string> },
}
