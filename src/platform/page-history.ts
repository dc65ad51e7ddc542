/** Keeps the browser's history as deep as the page stack, so that the phone's back button closes one page. */
interface Entry {
  depth: number
}

/** Depth of the entry under the first page. */
const outside = -1

let wanted = 0
let travelling = false
/** Some browsers' back button skips entries that were added long after the last touch. */
let hasWeakEntries = false
let lastTouch = -Infinity
const touchEffect = 5000

const wasJustTouched = () => navigator.userActivation?.isActive ?? performance.now() - lastTouch < touchEffect
let onBack: (steps: number) => void = () => {}

const currentDepth = () => (history.state as Entry | null)?.depth ?? outside

/** What newer browsers know of the app's own entries alone. */
interface OwnHistory {
  currentEntry: { index: number }
  entries: () => { key: string; sameDocument: boolean }[]
  traverseTo: (key: string) => Record<'committed' | 'finished', Promise<unknown>>
}

const { navigation } = window as { navigation?: OwnHistory }
const entryBehind = (steps: number) => navigation?.entries()[navigation.currentEntry.index - steps]

/** Links that were followed in a frame lie in the history too, also when the frame has gone: they don't count. */
function goBack(steps: number) {
  const entry = entryBehind(steps)
  if (!navigation || !entry) {
    history.go(-steps)
    return
  }
  const { committed, finished } = navigation.traverseTo(entry.key)
  // The user's own way back may come in between.
  void Promise.allSettled([committed, finished])
}

function settle() {
  if (travelling) return
  const surplus = currentDepth() - wanted
  if (surplus > 0) {
    travelling = true
    goBack(surplus)
    return
  }
  if (surplus < 0 && !wasJustTouched()) hasWeakEntries = true
  for (let depth = currentDepth() + 1; depth <= wanted; depth++)
    history.pushState({ depth } satisfies Entry, '')
}

function onPopState() {
  const isAsked = !travelling
  travelling = false
  const steps = wanted - currentDepth()
  if (isAsked && steps > 0) {
    onBack(steps)
    if (wanted - currentDepth() === steps) {
      // Nothing has closed: the entries that were left are still there.
      travelling = true
      history.go(steps)
      return
    }
  }
  settle()
}

export const pageHistory = {
  /**
   * Tells how many pages a press on "back" closes. Where the app wants to hear of a press on its first page, too,
   * one more entry lies under that.
   */
  start(back: (steps: number) => void, isHeardOnFirst: boolean) {
    onBack = back
    const lowest = isHeardOnFirst ? outside : 0
    if (!history.state) history.replaceState({ depth: lowest } satisfies Entry, '')
    window.addEventListener('popstate', onPopState)
    // Goes back under the weak entries; arriving there adds them anew, this time with a touch before.
    window.addEventListener('click', () => {
      lastTouch = performance.now()
      const steps = currentDepth() - lowest
      if (!hasWeakEntries || travelling || !steps) return
      // A full history drops weak entries first. What lies there now would close the app.
      if (navigation && !entryBehind(steps)?.sameDocument) return
      hasWeakEntries = false
      travelling = true
      goBack(steps)
    })
  },
  /** The stack now holds this many pages above its first one. */
  setDepth(depth: number) {
    wanted = depth
    settle()
  },
}
