import { expect, test, vi } from 'vitest'
import { swipeByMouse } from './mouse-swipe'

test.each(['pointerup', 'pointercancel'])('after %s the mouse moves nothing any more', (end) => {
  const onTouch = vi.fn()
  for (const type of ['touchstart', 'touchmove', 'touchend']) document.body.addEventListener(type, onTouch)
  const send = (type: string, clientX: number) =>
    document.body.dispatchEvent(new PointerEvent(type, { pointerType: 'mouse', clientX, bubbles: true }))
  document.body.addEventListener('pointerdown', swipeByMouse, { once: true })
  send('pointerdown', 100)
  send('pointermove', 50)
  send(end, 50)
  send('pointermove', 0)
  expect(onTouch.mock.calls.map(([{ type }]) => type)).toEqual(['touchstart', 'touchmove', 'touchend'])
})
