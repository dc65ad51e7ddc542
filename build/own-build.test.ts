// @vitest-environment node
import { readdirSync } from 'node:fs'
import { build, type Rollup } from 'vite'
import { expect, test, vi } from 'vitest'

test("a company's own build holds nothing of the simulated phone", async () => {
  vi.stubEnv('VITE_SAMPLE', undefined)
  const input = readdirSync('src/platform')
    .filter((name) => /(?<!\.test)\.(?:ts|vue)$/.test(name))
    .map((name) => `src/platform/${name}`)
  const { output } = (await build({
    logLevel: 'error',
    build: { write: false, minify: false },
    plugins: [
      { name: 'platform-only', options: (all) => ({ ...all, input, preserveEntrySignatures: 'strict' }) },
    ],
  })) as Rollup.RollupOutput
  const modules = output.flatMap((file) => (file.type === 'chunk' ? file.moduleIds : []))
  expect(modules.length).toBeGreaterThan(input.length)
  expect(modules.filter((id) => id.includes('/simulated/'))).toEqual([])
}, 60_000)
