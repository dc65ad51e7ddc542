import { isPull } from './mouse'

/** For a part that follows only fingers: what the mouse pulls there becomes a touch. */
export function swipeByMouse(press: PointerEvent) {
  if (press.pointerType !== 'mouse' || press.button) return
  let hasPulled = false
  const following = new AbortController()
  const { signal } = following

  function send(type: string, { clientX, clientY }: PointerEvent) {
    const touches = [{ clientX, clientY }]
    const touch = new Event(type, { bubbles: true, cancelable: true })
    press.target!.dispatchEvent(Object.assign(touch, { touches, changedTouches: touches }))
  }
  function onMove(event: PointerEvent) {
    if (!hasPulled && !isPull(press, event)) return
    if (!hasPulled) send('touchstart', press)
    hasPulled = true
    send('touchmove', event)
  }
  function onRelease(event: PointerEvent) {
    following.abort()
    if (hasPulled) send('touchend', event)
  }
  window.addEventListener('pointermove', onMove, { signal })
  window.addEventListener('pointerup', onRelease, { signal })
  // The browser has taken the pull for itself, to drag a marked text along.
  window.addEventListener('pointercancel', onRelease, { signal })
}
