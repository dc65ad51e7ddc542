export const pageSize = 10

/** Rows in pages. A page without changes stays the same array, so that nothing in it is drawn again. */
export function splitPages<Row>(rows: readonly Row[], before: Row[][] = [], size = pageSize) {
  const pages: Row[][] = []
  for (let start = 0; start < rows.length; start += size) {
    const page = rows.slice(start, start + size)
    const old = before[pages.length]
    const isSame = old?.length === page.length && old.every((row, index) => row === page[index])
    pages.push(isSame ? old : page)
  }
  return pages
}
