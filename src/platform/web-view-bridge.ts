import type { Navigation } from './page-stack'

/** What a hosted page posts to the app. */
export type FrameMessage =
  | { type: 'web-view-ready' }
  /** A record for the page that hosts the frame. */
  | { type: 'web-view-message'; data: Record<string, unknown> }
  | { type: 'web-view-open'; navigation: Navigation }
  | { type: 'web-view-back'; delta: number }
  /** Whether something lies open over the page that the back button closes first. */
  | { type: 'web-view-covered'; isCovered: boolean }

/** What the app tells a hosted page of its own site. */
export interface HostMessage {
  type: 'web-view-host'
  /** `open` ends the waiting of a frame that was loaded ahead of time; `back` is a press on the back button. */
  event: 'open' | 'show' | 'hide' | 'login' | 'back'
  /** How many pages stand in the app's stack, this one included. */
  depth: number
  /** The page to open. */
  address?: string
}

/** Where a frame waits for the page that it will show. */
export const waitingPage = '/pages/tools/waiting'

/** The app's side in a page of the site that the app hosts. Both share one origin. */
export const hostBridge = {
  isHosted: () => window.parent !== window,
  /** A frame that the app gave to an outside page is none, also when that page leads it to the service. */
  isOwnFrame: () => window.frameElement?.hasAttribute('sandbox') === false,
  send: (message: FrameMessage, ports: MessagePort[] = []) =>
    window.parent.postMessage(message, location.origin, ports),
  /** Hands a record to the page that hosts this one. */
  post: (data: Record<string, unknown>, ports?: MessagePort[]) =>
    hostBridge.send({ type: 'web-view-message', data }, ports),
  listen(listener: (message: HostMessage) => void) {
    window.addEventListener('message', ({ source, origin, data }: MessageEvent<HostMessage>) => {
      if (source === window.parent && origin === location.origin && data?.type === 'web-view-host')
        listener(data)
    })
  },
}
