/** A size that a caller gives as a number, as a text of digits or as a CSS length. */
export function cssLength(size?: number | string) {
  if (size === undefined || size === '') return undefined
  return /^-?\d+(\.\d+)?$/.test(String(size)) ? `${size}px` : String(size)
}
