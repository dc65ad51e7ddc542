import { ref, shallowRef, watch, type Ref } from 'vue'
import { nextPaint } from '@/platform/phone'
import { onResize } from '../on-resize'

/** What is drawn beyond the edges of the area, in px. */
const margin = 300
/** Rows that are built between two paints. */
const atOnce = 4

/**
 * Which rows of a long list are near the screen: the others are only room above and below. Rows may differ in
 * height: one that wasn't drawn yet counts as high as the average of those that were.
 */
export function useRowWindow(
  area: Ref<HTMLElement | null>,
  list: Ref<HTMLElement | null>,
  keys: Ref<number[]>,
) {
  const heights = new Map<number, number>()
  let sum = 0
  let width = 0

  const part = shallowRef({ start: 0, end: 0 })
  /** Free room in px in place of the rows that aren't drawn. */
  const above = ref(0)
  const below = ref(0)
  let built = new Set<number>()

  function measure() {
    if (area.value!.clientWidth !== width) {
      width = area.value!.clientWidth
      heights.clear()
      sum = 0
    }
    const elements = (list.value?.children ?? []) as HTMLCollectionOf<HTMLElement>
    if (elements.length !== built.size) return
    ;[...built].forEach((key, index) => {
      const height = elements[index]!.offsetHeight
      if (!height) return
      sum += height - (heights.get(key) ?? 0)
      heights.set(key, height)
    })
  }

  /** Builds a few more of the rows that are due, those in sight first. True when all of them are there. */
  function place() {
    const all = keys.value
    const usual = sum / heights.size || 60
    const edges = [0]
    for (const key of all) edges.push(edges.at(-1)! + (heights.get(key) ?? usual))
    const { scrollTop, clientHeight } = area.value!
    // A list that has become shorter is still scrolled as far as before.
    const top = Math.max(0, Math.min(scrollTop, edges.at(-1)! - clientHeight))
    const rowAt = (height: number) => {
      const next = edges.findIndex((edge) => edge > height)
      return next < 0 ? all.length : Math.max(0, next - 1)
    }
    const due = {
      start: rowAt(top - margin),
      end: Math.min(all.length, rowAt(top + clientHeight + margin) + 1),
    }

    let left = atOnce
    const take = (index: number) => built.has(all[index]!) || left-- > 0
    let end = rowAt(top)
    let start = end
    while (end < due.end && take(end)) end++
    while (start > due.start && take(start - 1)) start--

    above.value = edges[start]!
    below.value = edges.at(-1)! - edges[end]!
    built = new Set(all.slice(start, end))
    if (start !== part.value.start || end !== part.value.end) part.value = { start, end }
    return start === due.start && end === due.end
  }

  let isUnderWay = false
  async function update() {
    if (isUnderWay || !area.value) return
    isUnderWay = true
    while (area.value && !place()) {
      await nextPaint()
      if (area.value) measure()
    }
    isUnderWay = false
  }

  watch(keys, () => {
    if (area.value) place()
    void update()
  })
  onResize(
    () => [area.value],
    () => {
      measure()
      void update()
    },
  )
  return {
    part,
    above,
    below,
    onScroll() {
      // The last scroll may be told after the list has gone.
      if (!area.value) return
      measure()
      void update()
    },
  }
}
