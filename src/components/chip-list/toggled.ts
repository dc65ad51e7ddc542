/** The list without the item, or with it at the end if it wasn't there. */
export const toggled = <Item>(list: Item[], item: Item) =>
  list.includes(item) ? list.filter((other) => other !== item) : [...list, item]
