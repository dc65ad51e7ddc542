/** A list that may have come as a text or not at all. */
export const listOf = <Item>(value: Item[] | string | null | undefined): Item[] =>
  Array.isArray(value) ? value : []

/** A number of records as the backend sends it. */
export type Count = number | string | null | undefined

/** The number in a count. Nothing stands for "unknown", never for 0. */
export const givenCount = (count: Count) => (/^\d+$/.test(String(count)) ? Number(count) : undefined)

/** How the backend writes an empty list. */
const noItems: unknown[] = [null, '', '-']

/**
 * The list that a reply must hold, such as risks and other records. A missing one fails, since it would read as
 * "there is nothing". Only a count of 0 beside it says the same as an empty one.
 */
export function givenList<Item>(list: Item[] | string | null | undefined, count?: Count) {
  if (Array.isArray(list)) return list
  const known = givenCount(count)
  if (known === undefined ? noItems.includes(list) : known === 0) return []
  throw new Error('The reply lacks its list')
}

/** What users collect themselves, such as searches. Before the first one, the backend may leave the list out. */
export const ownList: typeof givenList = (list, count) => givenList(list, givenCount(count) ?? 0)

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
