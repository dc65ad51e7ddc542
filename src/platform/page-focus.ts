import { onBeforeUnmount, watch, type Ref } from 'vue'
import { pageStack } from './page-stack'

type ElementRef = Readonly<Ref<HTMLElement | null>>

/** The focus leaves a page that closes or is covered, and comes back with the page. */
export function usePageFocus(frame: ElementRef, content: ElementRef, isTop: () => boolean) {
  let focused: HTMLElement | undefined

  /** In a hosted page the focus would go on, out of sight. */
  function release() {
    const { activeElement } = document
    if (!(activeElement instanceof HTMLElement) || !frame.value?.contains(activeElement)) return
    focused = activeElement
    focused.blur()
  }

  /**
   * A field doesn't get it back, because that would open the phone's keyboard. A new page takes it itself, so that
   * its name is read out and the keys scroll it. A page that hosts another hands it on.
   */
  function take() {
    if (!isTop() || !document.hasFocus() || document.activeElement !== document.body) return
    const start = frame.value?.querySelector('iframe') ?? content.value
    const target = focused?.matches('input, textarea') ? content.value : (focused ?? start)
    if (target === content.value) target?.setAttribute('tabindex', '-1')
    target?.focus({ preventScroll: true })
  }

  watch(isTop, (isNowTop) => isNowTop || release())
  watch(isTop, take, { flush: 'post' })
  onBeforeUnmount(release)

  /** After a press on a text the keys scroll the list in which it stands. The page would keep the focus from it. */
  const leaveFocus = () => content.value?.removeAttribute('tabindex')

  /** The first page leaves it where the browser has it. */
  const focusBuilt = () => pageStack.depth() > 1 && take()
  return { leaveFocus, focusBuilt }
}
