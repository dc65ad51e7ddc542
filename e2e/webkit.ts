import { spawn } from 'node:child_process'
import { existsSync, readdirSync } from 'node:fs'
import { setTimeout as sleep } from 'node:timers/promises'

const libraries = '/usr/lib'

function findWebKit() {
  if (!existsSync('/usr/bin/WPEWebDriver')) return undefined
  return readdirSync(libraries)
    .map((folder) => `${libraries}/${folder}/wpe-webkit-1.1/MiniBrowser`)
    .find((path) => existsSync(path))
}

/** The engine of iPhones as it was in 2022; only some machines have it. */
export const webKit = findWebKit()

const elementKey = 'element-6066-11e4-a52e-4f735466cecf'
const patience = 15_000

/** Finds what can be tapped in the middle of a text, also in a frame. Runs in the page. */
const findText = `
  const find = (view, text, left, top) => {
    const walker = view.document.createTreeWalker(view.document.body, NodeFilter.SHOW_TEXT)
    for (let node; (node = walker.nextNode()); ) {
      if (node.data.trim() !== text) continue
      const { x, y, width, height } = node.parentElement.getBoundingClientRect()
      const at = [x + width / 2, y + height / 2]
      const hit = view.document.elementFromPoint(...at)
      if (hit && (hit.contains(node) || node.parentElement.contains(hit)))
        return { x: Math.round(left + at[0]), y: Math.round(top + at[1]) }
    }
    for (const frame of view.document.querySelectorAll('iframe')) {
      const { x, y, width } = frame.getBoundingClientRect()
      const found = width && frame.contentDocument?.body && find(frame.contentWindow, text, left + x, top + y)
      if (found) return found
    }
  }
  return find(window, arguments[0], 0, 0)`

/** A phone with that engine, driven by plain WebDriver requests. */
export async function startWebKit() {
  // Every process that runs tests has a number of its own, also beside another `npm test`.
  const port = 20_000 + (process.pid % 10_000)
  const driver = spawn('WPEWebDriver', [`--port=${port}`], {
    env: { ...process.env, DISPLAY: undefined },
    // The driver leaves its browser running. In a group of their own both can be ended.
    detached: true,
  })
  const end = () => process.kill(-driver.pid!)
  let session = ''

  async function ask<Value>(method: string, path: string, body?: object) {
    const reply = await fetch(`http://127.0.0.1:${port}/session${session}${path}`, {
      method,
      body: body && JSON.stringify(body),
    })
    const { value } = (await reply.json()) as { value: Value }
    if (!reply.ok) throw new Error(JSON.stringify(value))
    return value
  }

  async function until<Value>(look: () => Promise<Value | null | undefined>, what: string) {
    for (const end = Date.now() + patience; Date.now() < end; await sleep(100)) {
      const value = await look().catch(() => undefined)
      if (value) return value
    }
    throw new Error(`${what} did not come`)
  }

  const capabilities = {
    alwaysMatch: { 'wpe:browserOptions': { binary: webKit, args: ['--automation', '--headless'] } },
  }
  const { sessionId } = await until(
    () => ask<{ sessionId: string }>('POST', '', { capabilities }),
    'The browser',
  ).catch((error) => {
    end()
    throw error
  })
  session = `/${sessionId}`

  /** Runs a script in the page. */
  const run = <Value>(script: string, ...args: unknown[]) =>
    ask<Value>('POST', '/execute/sync', { script, args })

  const see = (text: string) => until(() => run<{ x: number; y: number } | null>(findText, text), text)

  return {
    open: (url: string) => ask('POST', '/url', { url }),
    back: () => ask('POST', '/back', {}),
    run,
    /** Waits for a text that can be touched. */
    see,
    async tap(text: string) {
      const { x, y } = await see(text)
      const actions = [
        { type: 'pointerMove', x, y },
        { type: 'pointerDown', button: 0 },
        { type: 'pointerUp', button: 0 },
      ]
      await ask('POST', '/actions', {
        actions: [{ type: 'pointer', id: 'finger', parameters: { pointerType: 'mouse' }, actions }],
      })
    },
    /** The text of the first element that fits. */
    read: (selector: string) =>
      until(
        () => run<string>('return document.querySelector(arguments[0])?.textContent.trim()', selector),
        selector,
      ),
    /** How much there is to see in an element: next to nothing when the engine has not painted it. */
    async pictureSize(selector: string) {
      const element = await ask<Record<string, string>>('POST', '/element', {
        using: 'css selector',
        value: selector,
      })
      return (await ask<string>('GET', `/element/${element[elementKey]}/screenshot`)).length
    },
    async close() {
      await ask('DELETE', '').catch(() => {})
      end()
    },
  }
}
