export function splitPages<Row>(rows: readonly Row[], size: number) {
  const pages: Row[][] = []
  for (let start = 0; start < rows.length; start += size) pages.push(rows.slice(start, start + size))
  return pages
}
