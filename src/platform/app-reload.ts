import { appWindow } from './app-window'
import { runMemory } from './run-memory'

/** Browsers that are older load one more script ahead of the app's own. */
const firstScript = 'script[type="module"]:not([src*="older-browsers"])'

/** Names of built files change with their content: that of the first script tells one version from another. */
const versionOf = (page: Document) => page.querySelector(firstScript)?.getAttribute('src') ?? ''

async function versionOnServer() {
  const reply = await fetch(location.pathname, { cache: 'reload' })
  return reply.ok ? versionOf(new DOMParser().parseFromString(await reply.text(), 'text/html')) : ''
}

/**
 * For when a file of the app is missing. Starts the app anew with the same pages open, also from a page of the site
 * inside it, if that brings a newer app or a part that this browser won't ask for again.
 */
export async function reloadIfUseful(lostPart = '') {
  const running = versionOf(document)
  const current = await versionOnServer().catch(() => '')
  const isUseful = current && (current !== running || lostPart)
  // Where a start page stays in a cache on the way, or a part is gone for good, one more reload would not help.
  const mark = `reloaded ${running} ${lostPart}`
  if (!isUseful || runMemory.get(mark)) return
  runMemory.set(mark, '1')
  appWindow().location.reload()
}
