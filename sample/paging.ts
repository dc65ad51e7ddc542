/** One page of a list; pages count from 1. Form and query fields bring numbers as text. */
export const pageOf = <Row>(rows: Row[], page: number | string, size: number | string) =>
  rows.slice((Number(page) - 1) * Number(size), Number(page) * Number(size))
