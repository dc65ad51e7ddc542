import { ref, shallowRef } from 'vue'
import type { ResponseEnvelope } from '@/api/call'
import { logFailure } from '@/common/log'

/** What is asked for one of three periods. The last choice counts, and a failure keeps what is there. */
export function usePeriodStatistics<Data>(
  ask: (type: string) => Promise<ResponseEnvelope<Data> | undefined>,
) {
  const period = ref(0)
  const data = shallowRef<Data>()
  const hasFailed = ref(false)
  let latest = 0

  async function load() {
    const asked = ++latest
    hasFailed.value = false
    try {
      const reply = await ask(String(period.value + 1))
      if (asked !== latest) return
      data.value = reply?.data ?? data.value
      hasFailed.value = !reply
    } catch (error) {
      if (asked !== latest) return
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
