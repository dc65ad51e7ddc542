/** A list that may have come as a text or not at all. */
export const listOf = <Item>(value: Item[] | string | null | undefined): Item[] =>
  Array.isArray(value) ? value : []

/**
 * The list that a reply must hold. A missing one fails, since it would read as "there is nothing". Null stands for
 * an empty list, unless a count beside it says otherwise.
 */
export function givenList<Item>(list: Item[] | string | null | undefined, count?: number | string | null) {
  if (Array.isArray(list)) return list
  if (count == null ? list === null : Number(count) === 0) return []
  throw new Error('The reply lacks its list')
}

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
