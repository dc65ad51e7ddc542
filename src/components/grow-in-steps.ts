import { onMounted, ref, type Ref } from 'vue'
import { nextPaint } from '@/platform/phone'

/** Raises a count a little between two paints. */
export async function growInSteps(count: Ref<number>, total: () => number, step: number) {
  while (count.value < total()) {
    await nextPaint()
    count.value += step
  }
}

/** How many of a list's items to draw: those on the first screen at once, the others a few at a time. */
export function useGrowingCount(total: number, first: number, step = first) {
  const count = ref(first)
  onMounted(() => growInSteps(count, () => total, step))
  return count
}
