import { isPhone } from './device-probe'
import { phoneFrame } from './phone'

type Orientation = 'portrait-primary' | 'landscape-primary'

let fullScreen = Promise.resolve()
const longestWait = 1000

export const screenControl = {
  /** On a computer the phone is a frame in a window: neither needs the whole screen. */
  setFullScreen(isFull: boolean) {
    if (!isPhone() || isFull === Boolean(document.fullscreenElement)) return
    fullScreen = (async () => {
      try {
        if (isFull) await document.documentElement.requestFullscreen()
        else await document.exitFullscreen()
      } catch {
        // Some phones keep their bars.
      }
    })()
  },

  /** Turns the screen and the frame. Where the browser doesn't turn the screen, the frame lies down in it. */
  async lockOrientation(orientation: Orientation) {
    const isLandscape = orientation === 'landscape-primary'
    const { classList } = phoneFrame()
    // It doesn't lie down in a screen that stands upright again.
    if (!isLandscape) classList.remove('is-landscape')
    // A browser turns the screen only while the app fills it. Some never say whether it does.
    await Promise.race([fullScreen, new Promise((done) => setTimeout(done, longestWait))])
    const { orientation: turnable } = screen as {
      orientation?: { lock?: (to: Orientation) => Promise<void> }
    }
    await turnable?.lock?.(orientation).catch(() => {})
    classList.toggle('is-landscape', isLandscape)
  },
}
