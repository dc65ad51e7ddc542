import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

const script = new URL('./start-problems.js', import.meta.url)

/** Puts the script that tells why the app doesn't start into each page with a place for that. */
export const startProblems = (): Plugin => ({
  name: 'start-problems',
  transformIndexHtml: (page) =>
    page.includes('id="splash"')
      ? [{ tag: 'script', children: `\n${readFileSync(script, 'utf8')}`, injectTo: 'body' }]
      : [],
})
