import { ref, shallowRef } from 'vue'
import type { ResponseEnvelope } from '@/api/call'
import { logFailure } from '@/common/log'
import { latestOnly } from '@/common/timing'

/** What is asked for one of three periods. The last choice counts, and a failure keeps what is there. */
export function usePeriodStatistics<Data>(
  ask: (type: string) => Promise<ResponseEnvelope<Data> | undefined>,
) {
  const period = ref(0)
  const data = shallowRef<Data>()
  const hasFailed = ref(false)
  const begin = latestOnly()

  async function load() {
    const isLatest = begin()
    hasFailed.value = false
    try {
      const reply = await ask(String(period.value + 1))
      if (!isLatest()) return
      data.value = reply?.data ?? data.value
      hasFailed.value = !reply
    } catch (error) {
      if (!isLatest()) return
      logFailure('风险统计', error)
      hasFailed.value = true
    }
  }
  void load()

  return {
    period,
    data,
    hasFailed,
    load,
    choose(index: number) {
      period.value = index
      return load()
    },
  }
}
