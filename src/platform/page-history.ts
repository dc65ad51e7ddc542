/**
 * Keeps the browser's history as deep as the page stack, so that the phone's back button closes one page.
 * Under the first page lies one more entry: reaching it is a wish to leave the app.
 */
interface Entry {
  depth: number
}

let wanted = 0
let travelling = false
let onBack: (steps: number) => void = () => {}

const currentDepth = () => (history.state as Entry | null)?.depth ?? -1

/** What newer browsers know of the app's own entries alone. */
interface OwnHistory {
  currentEntry: { index: number }
  entries: () => { key: string }[]
  traverseTo: (key: string) => Record<'committed' | 'finished', Promise<unknown>>
}

/** Links that were followed in a frame lie in the history too, also when the frame has gone: they don't count. */
function goBack(steps: number) {
  const { navigation } = window as { navigation?: OwnHistory }
  const entry = navigation?.entries()[navigation.currentEntry.index - steps]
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
  for (let depth = currentDepth() + 1; depth <= wanted; depth++)
    history.pushState({ depth } satisfies Entry, '')
}

export const pageHistory = {
  start(back: (steps: number) => void) {
    onBack = back
    if (currentDepth() < 0) history.replaceState({ depth: -1 } satisfies Entry, '')
    window.addEventListener('popstate', () => {
      const asked = !travelling
      travelling = false
      const steps = wanted - currentDepth()
      if (asked && steps > 0) onBack(steps)
      settle()
    })
  },
  /** The stack now holds this many pages above its first one. */
  setDepth(depth: number) {
    wanted = depth
    settle()
  },
}
