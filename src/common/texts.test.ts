import { expect, test } from 'vitest'
import { givenCount, givenList, ownList } from './texts'

test.each([
  [7, 7],
  ['0', 0],
  [null, undefined],
  [undefined, undefined],
  ['', undefined],
  ['-', undefined],
])('the count %j is %j', (count, known) => expect(givenCount(count)).toBe(known))

/** A list, the count beside it, and whether records and what users collect themselves have one then. */
test.each([
  [[1], 0, [1], [1]],
  [null, undefined, [], []],
  ['', undefined, [], []],
  ['-', '-', [], []],
  [undefined, '0', [], []],
  [undefined, undefined, 'missing', []],
  [undefined, '', 'missing', []],
  [null, 2, 'missing', 'missing'],
  [undefined, '3', 'missing', 'missing'],
])('the list %j beside the count %j', (list, count, records, own) => {
  const read = (rule: typeof givenList) => {
    try {
      return rule(list, count)
    } catch {
      return 'missing'
    }
  }
  expect([read(givenList), read(ownList)]).toEqual([records, own])
})
