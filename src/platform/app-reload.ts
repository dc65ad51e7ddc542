import { appWindow } from './app-window'
import { runMemory } from './run-memory'

const key = 'replaced_app'

/** Names of built files change with their content: that of the first script tells one version from another. */
const versionOf = (page: Document) => page.querySelector('script[type="module"]')?.getAttribute('src') ?? ''

async function versionOnServer() {
  const reply = await fetch(location.pathname, { cache: 'reload' })
  return reply.ok ? versionOf(new DOMParser().parseFromString(await reply.text(), 'text/html')) : ''
}

/**
 * For when a file of the app is missing. If the server has a newer app by now, that starts with the same pages open,
 * also from a page of the site inside the app.
 */
export async function reloadIfOutdated() {
  const running = versionOf(document)
  const current = await versionOnServer().catch(() => '')
  // Where a start page stays in a cache on the way, one more reload would not help.
  if (!current || current === running || runMemory.get(key) === running) return
  runMemory.set(key, running)
  appWindow().location.reload()
}
