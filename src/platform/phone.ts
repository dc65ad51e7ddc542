/** The phone's screen: the whole window on a phone, a phone-sized frame in it elsewhere. */
const designWidth = 750

/** How long pages slide, in ms; styles call it `--slide-time`. */
export const slideTime = 250

/** Within this time comes the second tap of a slow double tap, in ms. */
export const doubleTapTime = 350

export const phoneFrame = () => document.getElementById('app') ?? document.body

export const screenWidth = () => phoneFrame().clientWidth || window.innerWidth

export const screenHeight = () => phoneFrame().clientHeight || window.innerHeight

/** A length in design units, for sizes that are only known at run time. */
export const rpx = (units: number) => `calc(${units} * var(--rpx))`

/** One design unit in px. A screen on its side shows everything at the same size. */
const unitLength = (frame: HTMLElement) =>
  Math.min(frame.clientWidth, frame.clientHeight || Infinity) / designWidth

export const rpxToPx = (units: number) => Math.trunc(units) * unitLength(phoneFrame())
export const pxToRpx = (pixels: number) => pixels / unitLength(phoneFrame())

/** Keeps on the frame, where every style reads them, the length of one design unit and the height of the window. */
export function watchScreenWidth() {
  const frame = phoneFrame()
  const update = () => {
    frame.style.setProperty('--rpx', `${unitLength(frame)}px`)
    frame.style.setProperty('--window-height', `${document.body.clientHeight}px`)
  }
  update()
  const observer = new ResizeObserver(update)
  observer.observe(frame)
  observer.observe(document.body)
}

/** Ends once what stands on the screen now has been painted. */
export const nextPaint = () => new Promise<void>((done) => requestAnimationFrame(() => setTimeout(done)))

/** Runs work that can wait once the phone has nothing better to do, but not before a time in ms. */
export function whenIdle(work: () => void, delay: number) {
  // Some phones don't tell when they are idle.
  const soon = window.requestIdleCallback ?? setTimeout
  setTimeout(() => soon(work), delay)
}

export interface ElementRect {
  left: number
  top: number
  right: number
  bottom: number
  width: number
  height: number
}

/** Whether the frame lies on its side in an upright window, see the styles of `is-landscape`. */
const isTurned = (frame: HTMLElement) => /^matrix/.test(getComputedStyle(frame).transform)

/** Where an element stands on the phone's screen. */
export function elementRect(element: Element): ElementRect {
  const frame = phoneFrame()
  const screen = frame.getBoundingClientRect()
  const rect = element.getBoundingClientRect()
  const [left, top, width, height] = isTurned(frame)
    ? [rect.top - screen.top, screen.right - rect.right, rect.height, rect.width]
    : [rect.left - screen.left, rect.top - screen.top, rect.width, rect.height]
  return { left, top, right: left + width, bottom: top + height, width, height }
}
