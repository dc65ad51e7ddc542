import { h, type FunctionalComponent } from 'vue'
import { unbroken } from '@/common/markup'
import { isBlank } from '@/common/util'
import { linkRole } from '../link-role'

export interface Cell {
  /** The value. A list reads like a text that names several. */
  content?: unknown
  /** The unit after the value. */
  suffix?: string
  /** Shown in place of a blank value. */
  defaultText?: string
  /** True links a value that is not blank; a text decides alone, by being blank or not. */
  link?: string | boolean
  color?: string
}

/** A label over its value, in a list or in a record. */
export interface LabelledCell extends Cell {
  label?: string
  /** One of several columns in a `row`. */
  col?: boolean
  /** Holds columns side by side. */
  row?: boolean
  /** A line ends the cell. */
  bottom?: boolean
  /** Moves the cell closer to the one above: by 10 px, or by a negative number. */
  skew?: boolean | number
  /** Help that a sign after the label opens. */
  tipText?: string
}

const separator = '、'

const isLink = ({ link, content }: Cell) =>
  typeof link === 'string' ? !isBlank(link) : Boolean(link) && !isBlank(content)

/** What a cell shows: the parts of its value, whether they are links, and the unit. */
function resolveCell(cell: Cell, hasNames = false) {
  const content = Array.isArray(cell.content) ? cell.content.join(separator) : cell.content
  const text = String(isBlank(content) ? (cell.defaultText ?? '-') : content)
  const parts = hasNames ? text.split(separator) : [text]
  return { parts, isLink: isLink(cell), suffix: ['', '-'].includes(text) ? '' : (cell.suffix ?? '') }
}

/**
 * Draws the value of a row or cell. With `hasNames` each name in it is a link of its own. A tap on a link stays there:
 * the card around it doesn't hear it.
 */
export function drawValue(cell: Cell, onLinktap?: (event: Event, text: string) => void, hasNames?: boolean) {
  const { parts, isLink, suffix } = resolveCell(cell, hasNames)
  const style = cell.color && { color: cell.color }
  if (!isLink) {
    const text = unbroken(parts.join(separator) + suffix)
    return style ? [h('span', { style }, text)] : text
  }
  const open = (text: string) => (event: Event) => {
    event.stopPropagation()
    onLinktap?.(event, text)
  }
  return [
    ...parts.flatMap((text, index) => [
      index ? separator : '',
      h('a', { ...linkRole, style, onClick: open(text) }, unbroken(text)),
    ]),
    suffix,
  ]
}

type ValueEvents = { linktap: [event: Event, text: string] }

export const CellValue: FunctionalComponent<Cell & { hasNames?: boolean }, ValueEvents> = (
  { hasNames, ...cell },
  { emit },
) => drawValue(cell, (event, text) => emit('linktap', event, text), hasNames)
CellValue.props = ['content', 'suffix', 'defaultText', 'link', 'color', 'hasNames']
CellValue.emits = ['linktap']

/** Characters that stand beside a value on one line. Spread over a wider column, short labels would fall apart. */
export const longestLabel = 6

/** The style of a column for labels of so many characters, with the room that parts them from the values. */
export const labelsOf = (length: number) => `min-width:calc(${length}em + 20px)`

/** The column of labels, as wide as a style like "min-width:104px" says. */
export function labelColumn(style?: string) {
  const width = style?.match(/width:\s*([^;]+)/)?.[1]
  return width ? { '--label': width } : undefined
}
