import type { Plugin } from 'vite'

export const environments = ['dev', 'uat', 'prod', 'sim'] as const

/** What can be set when the app is built. README.md lists what a build for one's own backend needs. */
export const settings = [
  'VITE_ENV',
  'VITE_SAMPLE',
  'VITE_URL_API',
  'VITE_URL_WEB',
  'VITE_URL_MAIN_WEB',
  'VITE_URL_MOBILE',
  'VITE_STORE_ANDROID',
  'VITE_MINI_PROGRAM',
  'VITE_SAMPLE_REPORT',
  'VITE_SAMPLE_RELATION',
  'VITE_NEWS_PICTURES',
  'VITE_QUESTIONNAIRE',
  'VITE_CONTACT',
  'VITE_DISCLOSURE_HOST',
  'VITE_AD_PLACEMENT',
] as const

const isOneOf = (names: readonly string[], name: string) => names.includes(name)

/** A misspelt setting would leave its default in the app. */
export function checkSettings(): Plugin {
  let unknown: string[] = []
  return {
    name: 'check-settings',
    // A NODE_ENV of the shell is meant for other programs: it would make a slow app.
    config(_, { command }) {
      if (command === 'build') process.env.NODE_ENV = 'production'
    },
    configResolved({ env }) {
      const { VITE_ENV = 'prod' } = env
      if (!isOneOf(environments, VITE_ENV))
        throw new Error(`VITE_ENV has to be one of ${environments.join(', ')}, not "${VITE_ENV}"`)
      unknown = Object.keys(env).filter((name) => name.startsWith('VITE_') && !isOneOf(settings, name))
    },
    // At the end, where it is seen.
    closeBundle() {
      for (const name of unknown) this.warn(`The app has no setting ${name}`)
    },
  }
}
