import type { FilterItem, FilterMenu } from './menus'

/** The chosen index of each level of a tree. */
export type TreePath = (number | null)[]
/** The chosen indexes of each group of chips. */
export type GroupChoice = number[][]
export type Selection = TreePath | GroupChoice

export interface FilterConfirm {
  index: Selection[]
  value: unknown[][]
}

const isTree = ({ type }: FilterMenu) => type === 'hierarchy' || type === 'hierarchy-column'
const isGrouped = ({ type }: FilterMenu) => type === 'filter' || type === 'radio'

const depth = (items: FilterItem[] = []): number =>
  items.length && 1 + Math.max(...items.map(({ submenu }) => depth(submenu)))

export function emptySelection(menu: FilterMenu): Selection {
  if (isTree(menu)) return Array<null>(depth(menu.submenu)).fill(null)
  return isGrouped(menu) ? menu.submenu.map(() => []) : []
}

/** A selection, or an empty one when the menu has other levels or groups by now. */
export function fittingSelection(menu: FilterMenu, selection: Selection = []) {
  const empty = emptySelection(menu)
  return selection.length === empty.length ? selection : empty
}

/** The chosen items of a tree, from the first level down. */
export function itemsOnPath({ submenu }: FilterMenu, path: TreePath) {
  const items: FilterItem[] = []
  for (const index of path) {
    const item = index === null ? undefined : (items.at(-1) ?? { submenu }).submenu?.[index]
    if (!item) break
    items.push(item)
  }
  return items
}

function selectedValues(menu: FilterMenu, selection: Selection): unknown[] {
  if (isTree(menu)) {
    const items = itemsOnPath(menu, selection as TreePath)
    return selection.map((_, level) => items[level]?.value ?? null)
  }
  return (selection as GroupChoice).map((chosen, group) => {
    const values = chosen.map((chip) => menu.submenu[group]?.submenu?.[chip]?.value ?? null)
    return menu.type === 'radio' && values.length ? values[0] : values
  })
}

const inOrder = (menu: FilterMenu, selection: Selection): Selection =>
  isGrouped(menu)
    ? (selection as GroupChoice).map((chosen) => [...chosen].sort((one, other) => one - other))
    : [...(selection as TreePath)]

/** What the page hears of all index menus when one of them is applied. */
export function confirmation(menus: FilterMenu[], selections: Selection[]): FilterConfirm {
  const index = menus.map((menu, at) => inOrder(menu, selections[at]!))
  return { index, value: menus.map((menu, at) => selectedValues(menu, index[at]!)) }
}
