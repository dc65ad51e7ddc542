import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import { installBrowser } from './browser.js'
import { build, install, need, run } from './project.js'

need(await install())
need(await installBrowser())

const reports = 'test-results'
const unitReport = `${reports}/unit.json`
const browserReport = `${reports}/browser.json`
rmSync(reports, { recursive: true, force: true })
mkdirSync(reports)

let isGood = true

async function step(title, work) {
  const start = Date.now()
  const result = await work
  const seconds = Math.round((Date.now() - start) / 1000)
  console.log(`${title}: ${result.isGood ? 'passed' : 'FAILED'} (${seconds} s)`)
  if (!result.isGood) {
    console.log(result.output)
    isGood = false
  }
  return result.isGood
}

async function runTests() {
  const [hasBuild] = await Promise.all([
    step('Build', build()),
    step(
      'Unit tests',
      run('vitest', ['run', '--reporter=default', '--reporter=json', `--outputFile.json=${unitReport}`]),
    ),
  ])
  if (!hasBuild) return
  await step(
    'Browser tests',
    run('playwright', ['test', '--reporter=line,json'], { PLAYWRIGHT_JSON_OUTPUT_NAME: browserReport }),
  )
}

await Promise.all([
  runTests(),
  step('Lint', run('npm', ['run', '--silent', 'lint'])),
  step('Types', run('npm', ['run', '--silent', 'types'])),
])

function read(report) {
  try {
    return JSON.parse(readFileSync(report, 'utf8'))
  } catch {
    isGood = false
    return {}
  }
}

const unit = read(unitReport)
const browser = read(browserReport)
const { expected = 0, flaky = 0, unexpected = 0, skipped = 0 } = browser.stats ?? {}
const passed = (unit.numPassedTests ?? 0) + expected + flaky
const failed = (unit.numFailedTests ?? 0) + unexpected
const left = (unit.numPendingTests ?? 0) + skipped

const specsOf = ({ suites = [], specs = [] }) => [...specs, ...suites.flatMap(specsOf)]
for (const { file, line, title, tests } of specsOf(browser))
  if (tests.some(({ status }) => status === 'flaky'))
    console.log(`Passed only at the second try: ${file}:${line} ${title}`)

console.log(`${passed} passed, ${failed} failed${left ? `, ${left} skipped` : ''}`)
process.exitCode = isGood ? 0 : 1
