import { onMounted, ref } from 'vue'
import { nextPaint } from '@/platform/phone'

/** How many of a list's items to draw: those on the first screen at once, the others a few at a time. */
export function useGrowingCount(total: number, first: number, step = first) {
  const count = ref(first)
  onMounted(async () => {
    while (count.value < total) {
      await nextPaint()
      count.value += step
    }
  })
  return count
}
