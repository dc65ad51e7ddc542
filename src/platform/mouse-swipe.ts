import { isPull } from './mouse'

/** For a part that follows only fingers: what the mouse pulls there becomes a touch. */
export function swipeByMouse(press: PointerEvent) {
  if (press.pointerType !== 'mouse' || press.button) return
  let hasPulled = false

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
    window.removeEventListener('pointermove', onMove)
    if (hasPulled) send('touchend', event)
  }
  window.addEventListener('pointermove', onMove)
  window.addEventListener('pointerup', onRelease, { once: true })
}
