import { watch, type Ref } from 'vue'
import { onResize } from '../on-resize'

/**
 * Pages side by side that the browser itself scrolls and snaps into place: their texts can be selected, and what
 * is fixed to the screen stays so inside them.
 */
export function useSwipePages(
  pager: Ref<HTMLElement | null>,
  page: Ref<number>,
  choose: (page: number) => void,
) {
  /** Where the pages go by themselves, passing others on the way. */
  let target: number | undefined
  /** Of a page. When it changes, the browser moves the pages before we hear of it: nobody chose what that shows. */
  let width: number | undefined

  function show(behavior: ScrollBehavior) {
    const left = page.value * (pager.value?.clientWidth ?? 0)
    if (!pager.value || Math.abs(pager.value.scrollLeft - left) < 1) return
    target = page.value
    pager.value.scrollTo({ left, behavior })
  }

  function onScroll() {
    const { clientWidth = 0, scrollLeft = 0 } = pager.value ?? {}
    // The last scroll may be told after the pages have gone.
    if (!clientWidth || clientWidth !== (width ?? clientWidth)) return
    const place = scrollLeft / clientWidth
    const reached = Math.round(place)
    if (Math.abs(place - reached) > 0.01 || (target !== undefined && target !== reached)) return
    target = undefined
    choose(reached)
  }

  onResize(
    () => [pager.value],
    () => {
      width = pager.value?.clientWidth
      show('instant')
    },
  )
  watch(page, () => show('smooth'), { flush: 'post' })

  return { onScroll, onTouch: () => (target = undefined) }
}
