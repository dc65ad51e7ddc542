import { expect, test } from 'vitest'
import { givenList } from './texts'

test('only a reply that says so has an empty list', () => {
  expect([givenList(null), givenList(null, 0), givenList(undefined, '0'), givenList([1], 0)]).toEqual([
    [],
    [],
    [],
    [1],
  ])
  for (const [list, count] of [[undefined], [null, 2], [undefined, '3']] as const)
    expect(() => givenList(list, count)).toThrow()
})
