/** Values that are forgotten after a time: codes, proofs of a sign-in, orders. */
export class ShortLived<Value> {
  private readonly entries = new Map<string, { value: Value; until: number }>()

  /** The life of each value in minutes. */
  constructor(private readonly minutes: number) {}

  set(key: string, value: Value) {
    const now = Date.now()
    for (const [other, { until }] of this.entries) if (until <= now) this.entries.delete(other)
    this.entries.set(key, { value, until: now + this.minutes * 60_000 })
    return value
  }

  get(key: string) {
    const entry = this.entries.get(key)
    return entry && entry.until > Date.now() ? entry.value : undefined
  }

  /** The value, for this one time. */
  take(key: string) {
    const value = this.get(key)
    this.entries.delete(key)
    return value
  }
}
