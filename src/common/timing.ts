import { getCurrentScope, onScopeDispose } from 'vue'

/** Runs once the calls have paused for the wait. */
export function debounce<Args extends unknown[]>(action: (...args: Args) => void, wait = 500) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const debounced = (...args: Args) => {
    clearTimeout(timer)
    timer = setTimeout(() => action(...args), wait)
  }
  return Object.assign(debounced, { cancel: () => clearTimeout(timer) })
}

/** Asked whether something may happen, says yes at most once in a wait, also after the clock was set back. */
export function oncePer(wait: number) {
  let last = -Infinity
  return () => {
    if (Math.abs(Date.now() - last) <= wait) return false
    last = Date.now()
    return true
  }
}

/**
 * Runs an action at most once in a wait. Mode 1 runs at the first call, mode 2 at the end of the wait
 * that a call began.
 */
export function throttle<Args extends unknown[]>(action: (...args: Args) => void, wait = 1000, mode = 1) {
  const mayRun = oncePer(wait)
  let timer: ReturnType<typeof setTimeout> | undefined
  return (...args: Args) => {
    if (mode === 1) {
      if (mayRun()) action(...args)
    } else if (!timer) {
      timer = setTimeout(() => {
        timer = undefined
        action(...args)
      }, wait)
    }
  }
}

/** Runs an action only once its last run has ended; a call in between is dropped. */
export function oneAtATime<Args extends unknown[], Result>(action: (...args: Args) => Promise<Result>) {
  let isRunning = false
  return async (...args: Args): Promise<Result | undefined> => {
    if (isRunning) return undefined
    isRunning = true
    try {
      return await action(...args)
    } finally {
      isRunning = false
    }
  }
}

/** Begins an asking; the answer says whether it is still the latest, and is no once the component has gone. */
export function latestOnly() {
  let latest = 0
  if (getCurrentScope()) onScopeDispose(() => latest++)
  return () => {
    const own = ++latest
    return () => own === latest
  }
}

export const sleepTimer = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time))

const hexGroup = () =>
  Math.floor(Math.random() * 0x10000)
    .toString(16)
    .padStart(4, '0')
    .toUpperCase()

/** Five groups of 8, 4, 4, 4 and 12 hexadecimal digits. */
export const uuid = () =>
  [2, 1, 1, 1, 3].map((count) => Array.from({ length: count }, hexGroup).join('')).join('-')
