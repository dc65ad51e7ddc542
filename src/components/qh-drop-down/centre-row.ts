/** Scrolls a list, or the box that it fills, so that one of its rows is in view. The page around stays. */
export function centreRow(list: HTMLElement | null, index: number) {
  const row = list?.children[index] as HTMLElement | undefined
  const area = list && list.scrollHeight > list.clientHeight ? list : list?.parentElement
  if (row && area) area.scrollTop = row.offsetTop - (area.clientHeight - row.offsetHeight) / 2
}
