import { appWindow } from './app-window'

const appAddress = import.meta.env.BASE_URL

/** Whether the app could be loaded now. Without a network a reload would end on the browser's own error page. */
const isServerThere = () =>
  fetch(appAddress, { method: 'HEAD', cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  )

/**
 * For when a file of the app is still missing after another try. A server that answers but lacks it has a newer app:
 * that starts, with the same pages open, also from a page of the site inside the app.
 */
export async function reloadIfOutdated() {
  if (await isServerThere()) appWindow().location.reload()
}
