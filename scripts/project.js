// What the project's commands share. Runs before any package is installed, so it needs Node.js alone.
import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))
process.chdir(root)

const [major, minor] = process.versions.node.split('.').map(Number)
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`澜汐 needs Node.js 20.19 or later; this is ${process.version}.`)
  process.exit(1)
}

// Who stops npm stops only the shell between npm and this command.
const parent = process.ppid
if (process.env.npm_lifecycle_event) setInterval(() => process.ppid === parent || process.exit(), 500).unref()

const localPrograms = join(root, 'node_modules', '.bin')
const env = { ...process.env, PATH: localPrograms + delimiter + process.env.PATH }

/** Runs a command and keeps what it prints. */
export function run(command, args = [], settings = {}) {
  return new Promise((done) => {
    let output = ''
    const child = spawn(command, args, {
      env: { ...env, ...settings },
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: process.platform === 'win32',
    })
    const keep = (text) => (output += text)
    child.stdout.setEncoding('utf8').on('data', keep)
    child.stderr.setEncoding('utf8').on('data', keep)
    child.on('error', (error) => done({ isGood: false, output: String(error) }))
    child.on('close', (code) => done({ isGood: code === 0, output }))
  })
}

const nothingToDo = { isGood: true, output: '' }

/** Ends the command when something that it needs has failed. */
export function need({ isGood, output }) {
  if (isGood) return
  console.error(output)
  process.exit(1)
}

const lock = join(root, '.preparing')
const longestWait = 10 * 60_000

function isHeld() {
  try {
    process.kill(Number(readFileSync(lock, 'utf8')), 0)
    return Date.now() - statSync(lock).mtimeMs < longestWait
  } catch {
    return false
  }
}

/** Commands that start together install and build one after the other. */
async function alone(action) {
  for (;;) {
    try {
      writeFileSync(lock, String(process.pid), { flag: 'wx' })
      break
    } catch {
      if (isHeld()) await sleep(300)
      else rmSync(lock, { force: true })
    }
  }
  try {
    return await action()
  } finally {
    rmSync(lock, { force: true })
  }
}

const readJson = (path) => JSON.parse(readFileSync(path, 'utf8'))

function isInstalled() {
  const record = join('node_modules', '.package-lock.json')
  if (!existsSync(record)) return false
  const installed = readJson(record).packages
  return Object.entries(readJson('package-lock.json').packages).every(
    // Optional packages are there on some systems only.
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  )
}

export const install = () =>
  alone(() => {
    if (isInstalled()) return nothingToDo
    console.log('Installing packages …')
    return run('npm', ['ci'])
  })

/** The app with sample data. `npm run build` makes the one for a company's own backend, in dist/. */
export const sampleBuild = join('sample', 'dist')

const buildInputs = [
  'src',
  'public',
  'hybrid',
  'build',
  'index.html',
  'site.html',
  'vite.config.ts',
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
  for (const path of buildInputs.flatMap(filesOf)) {
    if (/\.(?:test|d)\.ts$/.test(path)) continue
    const { size, mtimeMs } = statSync(path)
    mark.update(`${path} ${size} ${mtimeMs}\n`)
  }
  for (const [name, value] of Object.entries(process.env))
    if (name.startsWith('VITE_')) mark.update(`${name}=${value}\n`)
  return mark.digest('hex')
}

export const build = () =>
  alone(async () => {
    const markFile = join(sampleBuild, '.mark')
    const mark = buildMark()
    if (existsSync(markFile) && readFileSync(markFile, 'utf8') === mark) return nothingToDo
    console.log('Building …')
    const result = await run('vite', ['build', '--mode', 'sample', '--outDir', sampleBuild, '--emptyOutDir'])
    if (result.isGood) writeFileSync(markFile, mark)
    return result
  })

export function announce(address, { mobile, password }) {
  console.log(`\n澜汐 runs at ${address}\nSample account: ${mobile}, password ${password}\n`)
}
