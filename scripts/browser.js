import { accessSync, constants, existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { run } from './project.js'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}

/** CHROMIUM_PATH, or a browser on the PATH; nothing leaves the choice to Playwright. */
export const findBrowser = () =>
  process.env.CHROMIUM_PATH ||
  process.env.PATH.split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find(isProgram)

const isDebianRoot = () => process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')

async function installDebianBrowser() {
  const settings = { DEBIAN_FRONTEND: 'noninteractive' }
  const { isGood, output } = await run('apt-get', ['update'], settings)
  if (!isGood) return { isGood, output }
  return run('apt-get', ['install', '-y', '--no-install-recommends', 'chromium', 'fonts-noto-cjk'], settings)
}

/** Installs a browser for the tests when the machine has none. */
export async function installBrowser() {
  if (findBrowser()) return { isGood: true, output: '' }
  console.log('Installing a browser …')
  if (isDebianRoot()) {
    const result = await installDebianBrowser()
    if (result.isGood) return result
  }
  return run('playwright', ['install', 'chromium'])
}
