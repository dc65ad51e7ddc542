import { phoneFrame } from './phone'

type Orientation = 'portrait-primary' | 'landscape-primary'

/** On a computer the phone is a frame in a window: neither needs the whole screen. */
const isPhone = () => window.matchMedia('(pointer: coarse)').matches

let fullScreen = Promise.resolve()

export const screenControl = {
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

  /** Turns the screen. Where the browser doesn't, the phone's frame lies down instead. */
  lockOrientation(orientation: Orientation) {
    void turnScreen(orientation).then((isTurned) =>
      phoneFrame().classList.toggle('is-landscape', orientation === 'landscape-primary' && !isTurned),
    )
  },
}

async function turnScreen(orientation: Orientation) {
  // A browser turns the screen only while the app fills it.
  await fullScreen
  const { orientation: turnable } = screen as { orientation?: { lock?: (to: Orientation) => Promise<void> } }
  try {
    await turnable?.lock?.(orientation)
    return Boolean(turnable?.lock)
  } catch {
    return false
  }
}
