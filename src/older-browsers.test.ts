// @vitest-environment node
import { readFileSync } from 'node:fs'
import { runInNewContext } from 'node:vm'
import { expect, test } from 'vitest'

const forgetting = `
  for (const { prototype } of [Array, String])
    for (const name of ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with'])
      delete prototype[name]
  delete Object.hasOwn`

const answers = (preparation: string) =>
  runInNewContext(`${preparation}
    const list = [3, 1, 2]
    const names = []
    for (const name in list) names.push(name)
    JSON.stringify([
      [list.at(0), list.at(-1), list.at(3), '澜汐'.at(-1)],
      [list.findLast((item) => item > 1), list.findLast((item) => item > 3)],
      [list.findLastIndex((item) => item > 1), list.findLastIndex((item) => item > 3)],
      [list.toReversed(), list.toSorted(), list.toSorted((one, other) => other - one)],
      [list.toSpliced(1, 1, 7, 8), list.with(-1, 9), list, names],
      [Object.hasOwn({ a: 1 }, 'a'), Object.hasOwn({ a: 1 }, 'toString')],
    ])`) as string

test('an older browser learns what the others know', () => {
  expect(() => answers(forgetting)).toThrow()
  expect(answers(`${forgetting}\n${readFileSync('src/older-browsers.js', 'utf8')}`)).toBe(answers(''))
})
