import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

const name = 'older-browsers.js'

const tooOld = '浏览器版本过低，请更新浏览器或系统后再试'

/**
 * The first script of each page, in words that every browser can read. Before Chrome 87 and iOS 14.5, see README.md, it
 * says that the browser is too old, and makes the rest of the page a text that nobody sees. Others that lack what the
 * language has learned last load that ahead of the app.
 */
const firstScript = (file: string) => `<script>
      if (!window.CSS || !CSS.supports || !CSS.supports('inset', '0'))
        document.write('<p style="margin: 40vh 24px; text-align: center">${tooOld}</p><plaintext style="display: none">')
      else if (![].with) document.write('<script type="module" src="/${file}"><\\/script>')
    </script>
    `

export const olderBrowsers = (): Plugin => ({
  name: 'older-browsers',
  apply: 'build',
  buildStart() {
    this.emitFile({ type: 'asset', name, source: readFileSync(`src/${name}`) })
  },
  transformIndexHtml: {
    order: 'post',
    handler(page, { bundle = {} }) {
      const file = Object.values(bundle).find((part) => part.type === 'asset' && part.names.includes(name))!
      return page.replace('<script', (first) => firstScript(file.fileName) + first)
    },
  },
})
