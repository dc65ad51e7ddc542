import { onBeforeUnmount, onMounted, ref, shallowRef } from 'vue'
import { RequestError } from '@/common/request'
import { sleepTimer } from '@/common/timing'
import { onPageHide, onPageShow } from '@/platform/page-lifecycle'
import { nextPaint } from '@/platform/phone'

const firstPause = 100
const longestPause = 10_000

const isOffline = (error: unknown) => error instanceof RequestError && error.statusCode === '000'

/** A list of the home page. Without a network it asks again by itself, for as long as the page is in sight. */
export function useHomeList<Row>(ask: () => Promise<Row[]>) {
  const rows = shallowRef<Row[]>([])
  const status = ref<'loading' | 'ready' | 'failed'>('loading')
  let isInSight = true
  let run = 0

  async function load() {
    const asked = ++run
    status.value = 'loading'
    for (let pause = firstPause; asked === run; pause = Math.min(2 * pause, longestPause)) {
      try {
        const answer = await ask()
        if (asked !== run) return
        rows.value = answer
        status.value = 'ready'
        return
      } catch (error) {
        if (asked !== run) return
        status.value = 'failed'
        if (rows.value.length || !isOffline(error)) return
      }
      await sleepTimer(pause)
      if (!isInSight) return
    }
  }

  // The page itself comes first.
  onMounted(() => nextPaint().then(load))
  onPageHide(() => (isInSight = false))
  onPageShow(() => {
    isInSight = true
    if (status.value === 'failed') void load()
  })
  onBeforeUnmount(() => run++)

  return { rows, status, load }
}
