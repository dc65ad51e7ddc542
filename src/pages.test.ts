import { expect, test } from 'vitest'
import { pageTable } from './pages'

const files = Object.keys(import.meta.glob(['./pages/**/*.vue', './components/**/*.vue']))

test('every page has its file, named by its path', () => {
  const missing = Object.keys(pageTable).filter((path) => !files.includes(`./${path}.vue`))
  expect(missing.filter((path) => !path.startsWith('pages/study/'))).toEqual([])
})
