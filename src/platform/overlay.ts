import { createApp, type Component } from 'vue'
import { addLayer } from './open-layers'
import { phoneFrame } from './phone'
import './overlay.css'

/** Shows a view of the phone's own over the app, until the returned action is called. */
export function openOverlay(view: Component, props: Record<string, unknown>, onBack: () => void) {
  const place = document.createElement('div')
  place.className = 'phone-overlay'
  place.tabIndex = -1
  const focused = document.activeElement
  const app = createApp(view, props)
  phoneFrame().append(place)
  app.mount(place)
  place.focus()
  const releaseBackButton = addLayer(onBack)
  return () => {
    releaseBackButton()
    app.unmount()
    place.remove()
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true })
  }
}

/** Shows a view that emits one `answer`. Without a value the user went back. */
export const askOver = <Answer>(view: Component, props: Record<string, unknown> = {}) =>
  new Promise<Answer | undefined>((resolve) => {
    const onAnswer = (answer?: Answer) => {
      close()
      resolve(answer)
    }
    const close = openOverlay(view, { ...props, onAnswer }, () => onAnswer())
  })
