import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const helper = fileURLToPath(new URL('../src/platform/load-together.ts', import.meta.url))

/** Nobody can read a page without its styles: each is asked for until it comes. */
const askAgain = 'setTimeout(() => this.replaceWith(this.cloneNode()), 1000)'

/**
 * All files that a part of the app needs come at once. By default links announce them, but iPhones never ask again for
 * a script that failed behind such a link: the app would stay shut. So each script is simply run a little early.
 */
export function loadTogether(): Plugin {
  return {
    name: 'load-together',
    apply: 'build',
    enforce: 'pre',
    resolveId: (id) => (id === '\0vite/preload-helper.js' ? helper : undefined),
    transformIndexHtml: {
      order: 'post',
      handler: (page) =>
        page
          .replace(
            /<link rel="modulepreload"( crossorigin)? href="([^"]+)">/g,
            '<script type="module"$1 src="$2"></script>',
          )
          .replaceAll('<link rel="stylesheet"', `$& onerror="${askAgain}"`),
    },
  }
}
