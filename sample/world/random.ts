/** Draws that come out the same for the same seed, so that the sample world never changes. */
export class Random {
  private state = 0x9e3779b9

  constructor(seed: string) {
    for (const letter of `${seed}#`)
      this.state = Math.imul(this.state ^ letter.codePointAt(0)!, 0x01000193) || 1
    // The first draws of similar seeds are similar.
    for (let skipped = 0; skipped < 4; skipped++) this.next()
  }

  /** From 0 up to, but not including, 1. */
  next() {
    this.state ^= this.state << 13
    this.state ^= this.state >>> 17
    this.state ^= this.state << 5
    return (this.state >>> 0) / 2 ** 32
  }

  int(from: number, to: number) {
    return from + Math.floor(this.next() * (to - from + 1))
  }

  chance(share: number) {
    return this.next() < share
  }

  pick<Item>(items: readonly Item[]) {
    return items[Math.floor(this.next() * items.length)]!
  }

  digits(length: number) {
    return Array.from({ length }, () => this.int(0, 9)).join('')
  }

  /** Different items in a new order. */
  take<Item>(items: readonly Item[], count: number) {
    const left = [...items]
    return Array.from(
      { length: Math.min(count, left.length) },
      () => left.splice(this.int(0, left.length - 1), 1)[0]!,
    )
  }

  date(from: string, to: string) {
    return dayAfter(from, Math.floor(this.next() * daysBetween(from, to)))
  }
}

/** How many of something there are, where some have any, and about the most of them. Who has much has more. */
export function drawCount(seed: string, share: number, most: number, much: number) {
  const random = new Random(seed)
  return much && random.chance(share * (0.3 + much)) ? 1 + Math.floor(random.next() ** 2 * most * much) : 0
}

const day = 24 * 60 * 60 * 1000

export const daysBetween = (from: string, to: string) =>
  Math.max(0, (Date.parse(to) - Date.parse(from)) / day)

const yearsToGrow = 8

/** How far a company has grown by some day, from 0 to 1. */
export const maturity = (founded: string, day: string) =>
  Math.min(1, daysBetween(founded, day) / 365 / yearsToGrow)

export const dayAfter = (date: string, days: number) =>
  new Date(Date.parse(date) + Math.round(days) * day).toISOString().slice(0, 10)

/** The day that the sample data tells of. */
export const today = '2026-03-01'
