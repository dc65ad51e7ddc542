/**
 * What the sample backend answers itself: the app's calls and the pages of the service's web site. Everything else
 * is a file of the app.
 */
export const isBackendCall = (pathname: string) => /^\/(api|web)\//.test(pathname)

/**
 * The file that an address stands for. The mobile web site lies under /h5: it shares the app's pictures, and
 * each of its pages is opened by the same start page.
 */
export function fileAt(pathname: string) {
  if (pathname.startsWith('/h5/static/')) return pathname.slice('/h5'.length)
  return /^\/h5(\/|$)/.test(pathname) && !/\.\w+$/.test(pathname) ? '/site.html' : pathname
}

/** Names of built files change with their content. All others are asked for anew, and only the app may frame them. */
export const headersOf = (file: string): Record<string, string> =>
  file.startsWith('/assets/')
    ? { 'Cache-Control': 'public, max-age=31536000, immutable' }
    : { 'Cache-Control': 'no-cache', 'Content-Security-Policy': "frame-ancestors 'self'" }
