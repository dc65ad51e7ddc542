import { ref, shallowRef } from 'vue'
import { logFailure } from '@/common/log'

/** What a page loads once, at its start. After a failure it can be asked for again. */
export function useLoaded<Value>(ask: () => Promise<Value>) {
  const value = shallowRef<Value>()
  const hasFailed = ref(false)

  async function load() {
    hasFailed.value = false
    try {
      value.value = await ask()
      // After a login that has ended there is no reply, and a reply may hold nothing.
      hasFailed.value = value.value == null
    } catch (error) {
      logFailure('没有加载', error)
      hasFailed.value = true
    }
  }
  void load()

  return { value, hasFailed, load }
}
