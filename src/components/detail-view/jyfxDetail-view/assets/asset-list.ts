import type { Field } from '../../fields'
import { amountAndDateMenus, defineFilteredList, type FilteredList } from '../../filtered-list'

interface AssetList extends Pick<FilteredList, 'title' | 'extractType' | 'open'> {
  /** The field that heads a card. */
  name: string
  /** What the property is worth, in 万元: one or two fields with their names. */
  amounts: Record<string, string>
  date: [field: string, name: string]
  facts: Field[]
}

/** One kind of a company's property, which can be searched by worth and date. */
export function defineAssetList({ name, amounts, date, facts, ...list }: AssetList) {
  const worth = Object.entries(amounts).map(([value, amount]): Field => ({
    label: `${amount}（万元）`,
    value,
    color: () => 'var(--red)',
  }))
  const fields = [
    worth[0]!,
    facts[0]!,
    ...worth.slice(1),
    ...facts.slice(1),
    { label: date[1], value: date[0] },
  ]
  return defineFilteredList({
    ...list,
    menus: amountAndDateMenus(amounts, date),
    card: {
      layout: 'cells',
      lines: [{ label: '', value: name }, fields.slice(0, 2), fields.slice(2)],
    },
  })
}
