import { appWindow } from './app-window'
import { openOverlay } from './overlay'
import { decodeOnce, parseQuery } from './page-address'
import { pageStack } from './page-stack'
import { whenIdle } from './phone'
import { runMemory } from './run-memory'
import { isSample } from './sample-mode'

/** Pages of the site that the app hosts read the same launch arguments. */
const launchKey = 'launch_arguments'

/** What an address that opens the app asks for: a shortcut as `/?type=about`, or a link to a page as `/?link=…`. */
export function launchText({ search }: Pick<URL, 'search'>) {
  const { type, link } = parseQuery(search.slice(1))
  const text = decodeOnce(link ?? '')
  if (text.includes('/pages/')) return text
  return type ? JSON.stringify({ type: decodeOnce(type) }) : ''
}

const launchListeners = new Set<() => void>()

/** How the app was opened. */
export const appRuntime = {
  /** A shortcut's record as JSON, a link, or an empty text. */
  launchArguments: () => runMemory.get(launchKey),
  setLaunchArguments: (text: string) => runMemory.set(launchKey, text),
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

/** Where the app is installed, the browser hands it links to the service while it runs, also below the mobile site. */
export function onLaunch(open: (target: URL) => void) {
  const { launchQueue } = window as { launchQueue?: LaunchQueue }
  launchQueue?.setConsumer(({ targetURL }) => {
    // The launch that loads the page has been read already.
    if (targetURL && document.readyState === 'complete') open(new URL(targetURL))
  })
}

const loadQuitScreen = () => import('./quit-screen.vue')
const quitScreenDelay = 3000

/** Starts the app's life in the browser: reads how it was opened and cleans the address. */
export function startRuntime(events: AppEvents) {
  appEvents = events
  appRuntime.setLaunchArguments(launchText(location))
  history.replaceState(history.state, '', import.meta.env.BASE_URL)

  onLaunch((target) => {
    if (target.pathname !== import.meta.env.BASE_URL) {
      location.assign(target)
      return
    }
    appRuntime.setLaunchArguments(launchText(target))
    for (const listener of launchListeners) listener()
  })
  document.addEventListener('visibilitychange', () => setForeground(document.visibilityState === 'visible'))
  // The browser also tells here, without an error, that sizes settle a frame later.
  window.addEventListener('error', ({ error }) => error && events.onError(error))
  window.addEventListener('unhandledrejection', ({ reason }) => events.onError(reason))
  // The last screen has to come without a network, too.
  whenIdle(() => void loadQuitScreen(), quitScreenDelay)
}

/** Forgets what is open and begins again at an address, also from a page of the site inside the app. */
export function restartAt(address: string) {
  runMemory.clear()
  appWindow().location.replace(address)
}

export const restart = () => restartAt(import.meta.env.BASE_URL)

/** A browser closes only what it opened itself; otherwise a last screen says that the app has ended. */
export async function quit() {
  appWindow().close()
  const { default: QuitScreen } = await loadQuitScreen()
  runMemory.clear()
  openOverlay(QuitScreen, { onRestart: restart }, restart)
}

/** A browser gets the app from its server; with sample data it plays a phone that installs packages. */
export const installsPackages = isSample

export async function installPackage(_file: Blob) {
  if (!isSample || !(await (await import('./simulated/installer')).askInstall()))
    throw new Error('The package was not installed')
}

/** Starts the app that its server has now, also where the browser would still use the old start page. */
export async function startNewest() {
  const { ok } = await fetch(import.meta.env.BASE_URL, { cache: 'reload' })
  if (!ok) throw new Error('The server has no start page')
  restart()
}

export interface Shortcut {
  type: string
  title: string
  shortLabel: string
  icon: string
}

/** Answers whether the launcher took them. Browsers know only the shortcuts of the app's manifest. */
export const setShortcuts = (_shortcuts: Shortcut[]) => false
