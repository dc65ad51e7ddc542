import { ref, watch } from 'vue'

const shortWait = 100

/** Whether a wait has lasted so long that the user should see it. What ends sooner would only flicker. */
export function useLongWait(isWaiting: () => boolean) {
  const isLong = ref(false)
  watch(
    isWaiting,
    (hasBegun, _, onCleanup) => {
      isLong.value = false
      if (!hasBegun) return
      const timer = setTimeout(() => (isLong.value = true), shortWait)
      onCleanup(() => clearTimeout(timer))
    },
    { immediate: true },
  )
  return isLong
}
