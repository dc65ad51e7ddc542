import { ref, type Ref } from 'vue'
import { phoneFrame, screenHeight } from '@/platform/phone'
import { onResize } from './on-resize'

/** Where an element begins below the upper edge of the screen, however far the page is scrolled. */
function topOf(element: HTMLElement) {
  const frame = phoneFrame()
  let top = 0
  for (let at: HTMLElement | null = element; at && at !== frame; at = at.offsetParent as HTMLElement | null)
    top += at.offsetTop
  return top
}

/** The height in px from an element down to the lower edge of the screen, once the element is laid out. */
export function useRestOfScreen(element: Ref<HTMLElement | null>) {
  const height = ref<number>()
  onResize(
    // What stands above the element is in the same box and changes its size.
    () => [element.value?.parentElement, element.value && phoneFrame()],
    () => {
      if (element.value?.offsetParent) height.value = Math.max(0, screenHeight() - topOf(element.value))
    },
  )
  return height
}
