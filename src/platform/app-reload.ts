const appAddress = import.meta.env.BASE_URL

/** Whether the app could be loaded now. Without a network a reload would end on the browser's own error page. */
export const isServerThere = () =>
  fetch(appAddress, { method: 'HEAD', cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  )

/** Loads the whole app anew, also from a page of the site inside it. Its pages stay open. */
export const reload = () => (window.top ?? window).location.reload()
