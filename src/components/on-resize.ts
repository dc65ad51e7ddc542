import { onBeforeUnmount, watch } from 'vue'

/** Runs when the elements are first laid out, before they are painted, and when one of them changes its size. */
export function onResize(elements: () => (Element | null | undefined)[], listener: () => void) {
  const observer = new ResizeObserver(listener)
  watch(
    elements,
    (present) => {
      observer.disconnect()
      for (const element of present) if (element) observer.observe(element)
    },
    { flush: 'post' },
  )
  onBeforeUnmount(() => observer.disconnect())
}
