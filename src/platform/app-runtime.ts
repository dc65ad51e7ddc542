import { openOverlay } from './overlay'
import { decodeOnce, parseQuery } from './page-address'
import { pageStack } from './page-stack'
import { isSample } from './sample-mode'

/** Pages of the site that the app hosts read the same launch arguments. */
const launchKey = 'launch_arguments'

/** What an address that opens the app asks for: `/?type=about`, or a link to a page such as `/pages/me/me?from=a`. */
export function launchText({ pathname, search, hash }: Pick<URL, 'pathname' | 'search' | 'hash'>) {
  const { type, link } = parseQuery(search.slice(1))
  const text = link ? decodeOnce(link) : pathname + search + hash
  if (text.includes('/pages/')) return text
  return type ? JSON.stringify({ type: decodeOnce(type) }) : ''
}

const launchListeners = new Set<() => void>()

/** How the app was opened. */
export const appRuntime = {
  /** A shortcut's record as JSON, a link, or an empty text. */
  launchArguments: () => sessionStorage.getItem(launchKey) ?? '',
  setLaunchArguments: (text: string) => sessionStorage.setItem(launchKey, text),
  /** The running app was opened again, with new launch arguments. */
  onNewIntent: (listener: () => void) => void launchListeners.add(listener),
  /** Takes away the picture that index.html shows until the app is there. */
  closeSplash: () => document.getElementById('splash')?.remove(),
}

interface LaunchQueue {
  setConsumer: (consumer: (launch: { targetURL?: string }) => void) => void
}

interface AppEvents {
  onShow: () => void
  onHide: () => void
  /** A failure that nothing else handled. */
  onError: (error: unknown) => void
}

let appEvents: AppEvents | undefined

/** The app comes to the front or leaves it. Its visible page hears of that too. */
export function setForeground(isInFront: boolean) {
  if (isInFront) appEvents?.onShow()
  else appEvents?.onHide()
  pageStack.setForeground(isInFront)
}

/** Starts the app's life in the browser: reads how it was opened and cleans the address. */
export function startRuntime(events: AppEvents) {
  appEvents = events
  appRuntime.setLaunchArguments(launchText(location))
  history.replaceState(history.state, '', import.meta.env.BASE_URL)

  const { launchQueue } = window as { launchQueue?: LaunchQueue }
  launchQueue?.setConsumer(({ targetURL }) => {
    // The launch that loads the page has been read already.
    if (!targetURL || document.readyState !== 'complete') return
    appRuntime.setLaunchArguments(launchText(new URL(targetURL)))
    for (const listener of launchListeners) listener()
  })
  document.addEventListener('visibilitychange', () => setForeground(document.visibilityState === 'visible'))
  // The browser also tells here, without an error, that sizes settle a frame later.
  window.addEventListener('error', ({ error }) => error && events.onError(error))
  window.addEventListener('unhandledrejection', ({ reason }) => events.onError(reason))
}

/** Starts the app anew, also from a page of the site inside it. */
export function restart() {
  sessionStorage.clear()
  ;(window.top ?? window).location.replace(import.meta.env.BASE_URL)
}

/** A browser closes only what it opened itself; otherwise a last screen says that the app has ended. */
export async function quit() {
  sessionStorage.clear()
  ;(window.top ?? window).close()
  const { default: QuitScreen } = await import('./quit-screen.vue')
  openOverlay(QuitScreen, { onRestart: restart }, restart)
}

/** Fails where no package can be installed. */
export async function installPackage(_file: Blob) {
  if (!isSample || !(await (await import('./simulated/installer')).askInstall()))
    throw new Error('This device installs no packages')
}

export interface Shortcut {
  type: string
  title: string
  shortLabel: string
  icon: string
}

/** Answers whether the launcher took them. Browsers know only the shortcuts of the app's manifest. */
export const setShortcuts = (_shortcuts: Shortcut[]) => false
