import { accessSync, constants, existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { run } from './project.js'

/** The first has no window, which halves the time of the tests. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
]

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

async function installPackages(names) {
  const settings = { DEBIAN_FRONTEND: 'noninteractive' }
  const { isGood, output } = await run('apt-get', ['update'], settings)
  if (!isGood) return { isGood, output }
  return run('apt-get', ['install', '-y', '--no-install-recommends', ...names], settings)
}

/** The engine of older iPhones. Its test skips itself where it can't be had. */
const webKit = {
  program: '/usr/bin/WPEWebDriver',
  // The last two are needed, but not asked for by the others.
  packages: ['wpewebkit-driver', 'libwpewebkit-1.1-0', 'libatk-bridge2.0-0', 'libgles2'],
}

/** Installs the browsers for the tests that the machine lacks. */
export async function installBrowser() {
  if (isDebianRoot() && !existsSync(webKit.program)) {
    console.log('Installing a second browser …')
    await installPackages(webKit.packages)
  }
  if (findBrowser()) return { isGood: true, output: '' }
  console.log('Installing a browser …')
  if (isDebianRoot()) {
    const result = await installPackages(['chromium-headless-shell', 'fonts-noto-cjk'])
    if (result.isGood) return result
  }
  const options = isDebianRoot() ? ['--with-deps'] : []
  const { isGood } = await run('playwright', ['install', ...options, 'chromium'])
  const output = 'No browser for the tests could be installed. CHROMIUM_PATH can name one that is there.'
  return { isGood, output }
}
