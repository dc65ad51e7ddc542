/** A list that may have come as a text or not at all. */
export const listOf = <Item>(value: Item[] | string | null | undefined): Item[] =>
  Array.isArray(value) ? value : []

/**
 * A record as its type describes it: numbers among the texts become texts, and null is no value. The fields named
 * as `counts` stay.
 */
export const withTexts = <Fields extends object>(record: Fields, counts: (keyof Fields)[] = []): Fields =>
  Object.fromEntries(
    Object.entries(record).map(([field, value]) => [
      field,
      typeof value === 'number' && !counts.includes(field as keyof Fields)
        ? String(value)
        : (value ?? undefined),
    ]),
  ) as Fields
