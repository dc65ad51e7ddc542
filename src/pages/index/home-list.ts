import { onMounted, ref, shallowRef } from 'vue'
import { isOffline } from '@/common/failure'
import { latestOnly, sleepTimer } from '@/common/timing'
import { onPageHide, onPageShow } from '@/platform/page-lifecycle'
import { nextPaint } from '@/platform/phone'

const firstPause = 100
const longestPause = 10_000

/** A list of the home page. Without a network it asks again by itself, for as long as the page is in sight. */
export function useHomeList<Row>(ask: () => Promise<Row[]>) {
  const rows = shallowRef<Row[]>([])
  const status = ref<'loading' | 'ready' | 'failed'>('loading')
  let isInSight = true
  const begin = latestOnly()

  async function load() {
    const isWanted = begin()
    status.value = 'loading'
    for (let pause = firstPause; isWanted(); pause = Math.min(2 * pause, longestPause)) {
      try {
        const answer = await ask()
        if (!isWanted()) return
        rows.value = answer
        status.value = 'ready'
        return
      } catch (error) {
        if (!isWanted()) return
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

  return { rows, status, load }
}
