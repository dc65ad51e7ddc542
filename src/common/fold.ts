/**
 * How many items stand on the first lines of a box, from their widths alone. Some room can be kept at the end
 * of the last line for the button that unfolds the others.
 */
export function countOnLines(widths: number[], room: number, lines: number, kept = 0) {
  let line = 1
  let used = 0
  for (const [index, width] of widths.entries()) {
    if (used && used + width > room - (line === lines ? kept : 0)) {
      if (line === lines) return index
      line++
      used = 0
    }
    used += width
  }
  return widths.length
}
