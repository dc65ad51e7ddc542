/** Scrolls a list, or the box that it fills, so that one of its rows is in view. The page around stays. */
export function centreRow(list: HTMLElement | null, index: number) {
  const row = list?.children[index] as HTMLElement | undefined
  const area = list && list.scrollHeight > list.clientHeight ? list : list?.parentElement
  // Setting the place of a box that needs no scrolling would still end a movement to its side.
  if (row && area && area.scrollHeight > area.clientHeight)
    area.scrollTop = row.offsetTop - (area.clientHeight - row.offsetHeight) / 2
}
