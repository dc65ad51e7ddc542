import { watch } from 'vue'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'

interface LoadingOptions {
  title?: string
  /** Touches on the page are blocked while it shows. */
  mask?: boolean
  /** It goes after this time in ms even when nobody hides it, unless that is Infinity. */
  autoHideTime?: number
}

const defaultHideDelay = 500
const defaultAutoHideTime = 10_000
/** As long as a timer can run. */
const longestTime = 2 ** 31 - 1

let count = 0
let autoHideTimer: ReturnType<typeof setTimeout> | undefined

/** Nested calls show one indicator, which the last hide takes away. */
export function showLoading(options: LoadingOptions = { title: '查询中' }) {
  if (count++ > 0) return
  const { title = '', mask = true, autoHideTime = defaultAutoHideTime } = options
  promptUi.showLoading(title, mask)
  autoHideTimer = setTimeout(
    () => count > 0 && promptUi.hideLoading(),
    autoHideTime < 0 ? defaultAutoHideTime : Math.min(autoHideTime, longestTime),
  )
}

export function hideLoading(delay = defaultHideDelay) {
  if (count === 0 || --count > 0) return
  clearTimeout(autoHideTimer)
  if (delay === 0) promptUi.hideLoading()
  else setTimeout(() => count === 0 && promptUi.hideLoading(), delay < 0 ? defaultHideDelay : delay)
}

/** Shows the indicator until the work has ended, well or not, or its page was left. */
export async function underIndicator<Result>(work: () => Promise<Result>, title = '查询中') {
  showLoading({ title, autoHideTime: Infinity })
  let isShown = true
  function hide() {
    if (isShown) hideLoading(0)
    isShown = false
  }
  // At once: the page that closes takes along what it watches.
  const stopWatching = watch(pageStack.top, hide, { flush: 'sync' })
  try {
    return await work()
  } finally {
    stopWatching()
    hide()
  }
}
