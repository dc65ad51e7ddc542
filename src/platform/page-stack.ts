import { markRaw, nextTick, reactive, ref, shallowReactive, shallowRef } from 'vue'
import { sendBackToLayer } from './open-layers'
import { joinAddress, parseAddress } from './page-address'
import { pageHistory } from './page-history'
import { runMemory } from './run-memory'

/** How the phone shows a page, as the page table says. */
export interface PageWindow {
  /** Text of the title bar. Pages that draw their own bar have none. */
  title?: string
  ownBar?: boolean
  whiteStatusText?: boolean
  noScroll?: boolean
  pullDownRefresh?: boolean
  /** Distance from the end, in px, at which the page hears that its bottom was reached. */
  bottomDistance?: number
  noSwipeBack?: boolean
  fadeIn?: boolean
  /** Text of a button at the right of the title bar. */
  titleButton?: string
}

/** The page table adds its paths here. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- filled by declaration merging
export interface PageTable {}

type PagePath = PageTable extends { path: infer Path extends string } ? Path : string

/** The address of a page that the app has. What comes from data goes through `pageStack.open`. */
export type PageUrl = `/${PagePath}` | `/${PagePath}?${string}`

export interface PageEntry {
  path: string
  window: PageWindow
  isTab?: boolean
}

export type PageEvent =
  'show' | 'hide' | 'unload' | 'bottom' | 'refresh' | 'back' | 'titleButton' | 'resize' | 'scroll'

/** Marks that other parts of the app leave on an open page. */
interface PageFlags {
  isNavigateBackFromLogin?: boolean
}

export interface OpenPage {
  readonly id: number
  readonly route: string
  /** Query values as they stand in the address. */
  readonly options: Record<string, string>
  readonly entry: PageEntry
  readonly flags: PageFlags
  readonly listeners: Map<PageEvent, Set<(...values: never[]) => unknown>>
  /**
   * Of a page that was built before anybody asked for it: whether it can show what an address asks for.
   * It does so at once.
   */
  takeOver?: (options: Record<string, string>) => boolean
  title: string
  /** A page below the top of a restored stack waits for its first show before it is built. */
  phase: 'waiting' | 'building' | 'ready'
  isRefreshing: boolean
}

type NavigationKind = 'push' | 'redirect' | 'relaunch' | 'tab'

export interface Navigation {
  kind: NavigationKind
  url: string
}

/** Goes before every navigation: gives it back, another one in its place, or nothing to drop it. */
export type NavigationGuard = (navigation: Navigation) => Navigation | undefined

interface StackSetup {
  findEntry: (path: string) => PageEntry
  guard?: NavigationGuard
  /** Back was asked for on the only page. */
  onLeave?: () => void
  /** The phone's back button asks there, too, instead of leaving. */
  isBackHeardOnFirst?: boolean
  /** Somebody else opens and closes pages: the app, for a page of the site that it hosts. */
  remote?: { open: (navigation: Navigation) => void; back: (delta: number) => void; depth: () => number }
  /** Remembers the stack for a reload under this name. */
  saveAs?: string
}

let setup: StackSetup = { findEntry: (path) => ({ path, window: {} }) }
let lastId = 0

/** The stack, from the first page to the one on top. */
const stack = shallowReactive<OpenPage[]>([])
/** Tab pages that were left stay alive until the app is relaunched. */
const restingTabs = shallowReactive<OpenPage[]>([])
/** Built ahead of time; the next opening of its path takes it over. */
const spare = shallowRef<OpenPage>()
/** How the last change of the stack looks on screen. */
const motion = ref<'push' | 'back' | 'none'>('none')

/** During maintenance the app has no tab bar. */
const isTabBarHidden = ref(false)

const top = () => stack.at(-1)

export const addressOf = (page: OpenPage) => joinAddress(page)

function create(url: string, phase: OpenPage['phase'] = 'building'): OpenPage {
  const address = parseAddress(url)
  const entry = setup.findEntry(address.route)
  return reactive({
    id: ++lastId,
    ...address,
    entry: markRaw(entry),
    flags: markRaw({}),
    listeners: markRaw(new Map()),
    takeOver: undefined,
    title: entry.window.title ?? '',
    phase,
    isRefreshing: false,
  }) as OpenPage
}

/** The page of an address: the spare one where that can show it, else a new one. */
function open(url: string): OpenPage {
  const { route, options } = parseAddress(url)
  const page = spare.value
  if (page?.route !== route || !page.takeOver?.(options)) return create(url)
  spare.value = undefined
  return Object.assign(page, { options })
}

/** Calls a page's listeners; true when one of them took the event for itself. */
export function emitPageEvent(page: OpenPage | undefined, event: PageEvent, ...values: unknown[]) {
  let isTaken = false
  for (const listener of [...(page?.listeners.get(event) ?? [])])
    if ((listener as (...values: unknown[]) => unknown)(...values) === true) isTaken = true
  return isTaken
}

/** The page that knows that it is on show. */
let shown: OpenPage | undefined
let isInFront = true

function hideShown() {
  const page = shown
  shown = undefined
  emitPageEvent(page, 'hide')
}

/** Tells the page on top that it is on show, once and only when it is built. */
export function showTop() {
  const page = top()
  if (!isInFront || page === shown || page?.phase !== 'ready') return
  shown = page
  emitPageEvent(page, 'show')
}

function unload(pages: OpenPage[]) {
  for (const page of pages.reverse()) {
    if (page === shown) shown = undefined
    emitPageEvent(page, 'unload')
  }
}

/** Carries a change of the stack out: the page that was on top hides, the new one shows. */
function change(how: 'push' | 'back' | 'none', edit: () => void) {
  const before = top()
  motion.value = how
  edit()
  const after = top()
  if (before !== after) {
    hideShown()
    if (after?.phase === 'waiting') after.phase = 'building'
    void nextTick(showTop)
  }
  save()
  if (!setup.remote) pageHistory.setDepth(stack.length - 1)
}

function save() {
  if (setup.saveAs) runMemory.set(setup.saveAs, JSON.stringify(stack.map(addressOf)))
}

const steps: Record<NavigationKind, (url: string) => void> = {
  push: (url) => change('push', () => stack.push(open(url))),
  redirect: (url) =>
    change('none', () => {
      unload(stack.splice(-1))
      stack.push(open(url))
    }),
  relaunch: (url) =>
    change('none', () => {
      unload([...restingTabs.splice(0), ...stack.splice(0)])
      stack.push(open(url))
    }),
  tab: (url) =>
    change('none', () => {
      const { route } = parseAddress(url)
      const [first, ...others] = stack.splice(0)
      unload(others)
      if (first?.entry.isTab) restingTabs.push(first)
      else if (first) unload([first])
      const resting = restingTabs.findIndex((page) => page.route === route)
      stack.push(resting < 0 ? open(url) : restingTabs.splice(resting, 1)[0]!)
    }),
}

function navigate(wanted: Navigation) {
  const navigation = setup.guard ? setup.guard(wanted) : wanted
  if (!navigation) return
  if (setup.remote) setup.remote.open(navigation)
  else steps[navigation.kind]?.(navigation.url)
}

/** Closes pages without asking them. */
function close(delta: number) {
  if (stack.length <= 1) {
    setup.onLeave?.()
    return
  }
  change('back', () => unload(stack.splice(Math.max(1, stack.length - delta))))
}

export const pageStack = {
  start(options: StackSetup, first: string) {
    setup = options
    const isReload = history.state !== null
    if (!options.remote) pageHistory.start(pageStack.pressBack, options.isBackHeardOnFirst === true)
    const saved = options.saveAs && isReload ? savedStack(options.saveAs) : []
    if (saved.length) {
      stack.push(
        ...saved.map((url, index) => create(url, index === saved.length - 1 ? 'building' : 'waiting')),
      )
      save()
      if (!options.remote) pageHistory.setDepth(stack.length - 1)
    } else steps.relaunch(first)
  },

  open: navigate,
  push: (url: PageUrl) => navigate({ kind: 'push', url }),
  redirect: (url: PageUrl) => navigate({ kind: 'redirect', url }),
  relaunch: (url: PageUrl) => navigate({ kind: 'relaunch', url }),
  switchTab: (url: PageUrl) => navigate({ kind: 'tab', url }),

  /** Goes back by a count of pages. On the only page this asks whether to leave the app. */
  back(delta = 1) {
    if (setup.remote) setup.remote.back(delta)
    else close(delta)
  },

  /** What the phone's back button does: first it closes what lies open over the page, then it asks the page. */
  pressBack(times = 1) {
    const left = sendBackToLayer(top()) ? times - 1 : times
    if (left > 1 || (left && !emitPageEvent(top(), 'back'))) pageStack.back(left)
  },

  /** Open pages, the first one first. */
  pages: (): readonly OpenPage[] => stack,
  top,
  /** How many pages a way back leads through, this one included. */
  depth: () => setup.remote?.depth() ?? stack.length,
  isTop: (page: OpenPage) => top() === page,
  setTitle(title: string, page = top()) {
    if (page) page.title = title
  },
  /** Writes something into a page's address, so that the page finds it again after a reload. */
  keep(page: OpenPage, key: string, text: string) {
    page.options[key] = encodeURIComponent(text)
    save()
  },
  /** The app came to the front or left it: its visible page hears of that too. */
  setForeground(isNowInFront: boolean) {
    isInFront = isNowInFront
    if (isInFront) showTop()
    else hideShown()
  },
  /** Builds a page in the background, so that it is there at once when it is asked for. */
  prepare(path: string) {
    spare.value ??= create(path)
  },
  /** Gives up on a spare page that could not be built. */
  discard(page: OpenPage) {
    if (spare.value === page) spare.value = undefined
  },
}

/** What the screen draws. */
export const stackView = { stack, restingTabs, spare, motion, isTabBarHidden }

function savedStack(name: string): string[] {
  try {
    const saved: unknown = JSON.parse(runMemory.get(name) || '[]')
    return Array.isArray(saved) ? saved.filter((url) => typeof url === 'string') : []
  } catch {
    return []
  }
}
