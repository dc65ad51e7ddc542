/** The window of the app, also for a page of the site inside it. Around the app somebody else's page may stand. */
export function appWindow(): Window {
  try {
    return window.top?.location.origin === location.origin ? window.top : window
  } catch {
    return window
  }
}
