/** A press that moved farther marked a text or pulled something along: it is no tap. */
const tapReach = 8

export const isPull = (press: MouseEvent, now: MouseEvent) =>
  Math.hypot(now.clientX - press.clientX, now.clientY - press.clientY) > tapReach

/** The strip that holds an element. In pages that stand side by side and fill it, texts are marked instead. */
function stripAround(element: Element | null): Element | undefined {
  if (!element) return
  const { clientWidth, scrollWidth, firstElementChild } = element
  if (scrollWidth <= clientWidth || getComputedStyle(element).overflow !== 'auto hidden')
    return stripAround(element.parentElement)
  return firstElementChild!.clientWidth < clientWidth ? element : undefined
}

/** Gives the mouse what fingers have from the browser: strips are pulled sideways, and a pull is no tap. */
export function watchMouse() {
  let press: PointerEvent | undefined
  let hasPulled = false
  let strip: Element | undefined
  let left = 0

  window.addEventListener(
    'pointerdown',
    (event) => {
      press = event.pointerType === 'mouse' ? event : undefined
      hasPulled = false
      strip = press && stripAround(event.target as Element)
      left = strip?.scrollLeft ?? 0
    },
    true,
  )
  window.addEventListener('pointermove', (event) => {
    if (!press || event.buttons !== 1) return
    hasPulled ||= isPull(press, event)
    if (hasPulled) strip?.scrollTo({ left: left + press.clientX - event.clientX, behavior: 'instant' })
  })
  // A picture or text in the strip moves with it.
  for (const type of ['dragstart', 'selectstart'])
    window.addEventListener(type, (event) => strip?.contains(event.target as Node) && event.preventDefault())
  window.addEventListener(
    'click',
    (event) => {
      // Keys and scripts click without a press.
      if (!hasPulled || !event.detail) return
      event.preventDefault()
      event.stopPropagation()
    },
    true,
  )
}
