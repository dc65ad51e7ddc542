// What the project's commands share. Runs before any package is installed, so it needs Node.js alone.
import './node-version.cjs'
import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))
process.chdir(root)

// What the shell says here is meant for other programs. Each command knows what it needs.
delete process.env.NODE_ENV

// Who stops npm stops only the shell between npm and this command.
const parent = process.ppid
if (process.env.npm_lifecycle_event) setInterval(() => process.ppid === parent || process.exit(), 500).unref()

const isWindows = process.platform === 'win32'
const localPrograms = join(root, 'node_modules', '.bin')
const env = { ...process.env, PATH: localPrograms + delimiter + process.env.PATH }

/** Runs a command and keeps what it prints. The signal ends it. */
export function run(command, args = [], settings = {}, signal) {
  return new Promise((done) => {
    let output = ''
    const options = {
      env: { ...env, ...settings },
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: isWindows,
      signal,
      // Asked politely, npm takes its time.
      killSignal: 'SIGKILL',
    }
    // The shell, by which Windows finds npm's programs, takes one line.
    const child = isWindows ? spawn([command, ...args].join(' '), options) : spawn(command, args, options)
    const keep = (text) => (output += text)
    child.stdout.setEncoding('utf8').on('data', keep)
    child.stderr.setEncoding('utf8').on('data', keep)
    child.on('error', (error) => done({ isGood: false, output: String(error) }))
    child.on('close', (code) => done({ isGood: code === 0, output }))
  })
}

const nothingToDo = { isGood: true, output: '' }

/** What a program prints about these is long, and says less. */
const troubles = [
  [/\bENOSPC\b/, 'The disk is full.'],
  [
    /\b(?:ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ECONNRESET|ENETUNREACH|E\w*TIMEDOUT|ERR_SOCKET_TIMEOUT)\b/,
    'There is no connection to the network, which is needed to install packages.',
  ],
]

/** Ends the command when something that it needs has failed. */
export function need({ isGood, output }) {
  if (isGood) return
  console.error(troubles.find(([sign]) => sign.test(output))?.[1] ?? output)
  process.exit(1)
}

/** Made by the command that installs or builds, and renewed as long as that one lives. */
const lock = join(root, '.preparing')
const renewal = 1000
const longestSilence = 10 * renewal

function isSilent() {
  const made = statSync(lock, { throwIfNoEntry: false })
  return made && Math.abs(Date.now() - made.mtimeMs) > longestSilence
}

async function takeLock() {
  for (let tries = 0; ; tries++) {
    try {
      return writeFileSync(lock, '', { flag: 'wx' })
    } catch (error) {
      if (error.code !== 'EEXIST') throw error
    }
    if (tries === 3) console.log('Waiting for another command that installs or builds …')
    if (isSilent()) rmSync(lock, { force: true })
    else await sleep(300)
  }
}

const stop = () => process.exit(1)
const signals = ['SIGINT', 'SIGTERM', 'SIGHUP']

/** Does what isn't done yet. Commands that start together install and build one after the other. */
async function once(isDone, action) {
  if (isDone()) return nothingToDo
  try {
    await takeLock()
  } catch (error) {
    return { isGood: false, output: `This folder can't be written to: ${error.message}` }
  }
  const renewing = setInterval(() => writeFileSync(lock, ''), renewal)
  const ending = new AbortController()
  const release = () => {
    ending.abort()
    rmSync(lock, { force: true })
  }
  // A command that is stopped ends what it has started and makes way for the next one.
  process.once('exit', release)
  for (const signal of signals) process.once(signal, stop)
  try {
    return isDone() ? nothingToDo : await action(ending.signal)
  } finally {
    for (const signal of signals) process.off(signal, stop)
    process.off('exit', release)
    clearInterval(renewing)
    release()
  }
}

const readJson = (path) => JSON.parse(readFileSync(path, 'utf8'))

/** Written by npm when it has finished. */
const installRecord = join('node_modules', '.package-lock.json')

function isInstalled() {
  let installed
  try {
    installed = readJson(installRecord).packages
  } catch {
    return false
  }
  return Object.entries(readJson('package-lock.json').packages).every(
    // Optional packages are there on some systems only.
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  )
}

export const install = () =>
  once(isInstalled, async (signal) => {
    console.log('Installing packages …')
    const { isGood, output } = await run('npm', ['ci', '--include=dev'], {}, signal)
    // On a full disk npm leaves files empty and calls that a success.
    if (!output.includes('ENOSPC')) return { isGood, output }
    rmSync(installRecord, { force: true })
    return { isGood: false, output }
  })

/** The app with sample data. `npm run build` makes the one for a company's own backend, in dist/. */
export const sampleBuild = join('sample', 'dist')

const buildInputs = [
  'src',
  'sample/relation-graph/example.ts',
  'public',
  'hybrid',
  'build',
  'index.html',
  'site.html',
  'vite.config.ts',
  'package.json',
  'package-lock.json',
]

function filesOf(path) {
  if (!existsSync(path)) return []
  if (!statSync(path).isDirectory()) return [path]
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesOf(join(path, name)))
}

function buildMark() {
  const mark = createHash('sha256')
  const settings = readdirSync('.').filter((name) => name.startsWith('.env'))
  for (const path of [...buildInputs, ...settings].flatMap(filesOf)) {
    if (/\.(?:test|d)\.ts$/.test(path)) continue
    const { size, mtimeMs } = statSync(path)
    mark.update(`${path} ${size} ${mtimeMs}\n`)
  }
  for (const [name, value] of Object.entries(process.env))
    if (name.startsWith('VITE_')) mark.update(`${name}=${value}\n`)
  return mark.digest('hex')
}

export function build() {
  const markFile = join(sampleBuild, '.mark')
  const mark = buildMark()
  const isBuilt = () => existsSync(markFile) && readFileSync(markFile, 'utf8') === mark
  return once(isBuilt, async (signal) => {
    console.log('Building …')
    const options = ['--mode', 'sample', '--outDir', sampleBuild, '--emptyOutDir']
    const result = await run('vite', ['build', ...options], {}, signal)
    if (result.isGood) writeFileSync(markFile, mark)
    return result
  })
}

/** The port that was asked for. */
export function portOr(usual) {
  const port = Number(process.env.PORT || usual)
  const isGood = Number.isInteger(port) && port >= 0 && port < 65536
  need({ isGood, output: `PORT has to be a number below 65536, not "${process.env.PORT}".` })
  return port
}

/** Ends the command when it can't serve, such as at a port that only administrators may use. */
export const served = (listening) =>
  listening.catch(({ message }) => need({ isGood: false, output: `The app can't be served: ${message}` }))

export function announce(address, { mobile, password }) {
  console.log(`\n澜汐 runs at ${address}\nSample account: ${mobile}, password ${password}\n`)
}
