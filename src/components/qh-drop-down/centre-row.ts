/** Scrolls a list, and nothing around it, so that one of its rows is in view. */
export function centreRow(list: HTMLElement | null, index: number) {
  const row = list?.children[index] as HTMLElement | undefined
  if (list && row) list.scrollTop = row.offsetTop - (list.clientHeight - row.offsetHeight) / 2
}
