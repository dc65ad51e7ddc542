import { expect, test } from 'vitest'
import { countOnLines } from './fold'

const widths = (count: number, width: number) => Array.from({ length: count }, () => width)

test.each([
  ['all on one line', widths(3, 80), 240, 1, 0, 3],
  ['room kept for a button', widths(3, 80), 240, 1, 24, 2],
  ['the room is kept on the last line only', widths(15, 82), 347, 2, 38, 7],
  ['three lines', widths(15, 82), 347, 3, 38, 11],
  ['one that is longer than a line', [500, 80], 347, 2, 38, 2],
  ['nothing', [], 347, 2, 38, 0],
])('%s', (_, items, room, lines, kept, count) => expect(countOnLines(items, room, lines, kept)).toBe(count))
