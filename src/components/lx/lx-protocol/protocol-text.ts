import { operator } from '@/config'

/** A piece of a line. With an address it can be tapped. */
interface Run {
  text: string
  isBold?: boolean
  url?: string
}

export type BlockKind =
  'title' | 'dates' | 'date' | 'title1' | 'title2' | 'title3' | 'content' | 'items' | 'list'

export interface Block {
  kind: BlockKind
  lines: Run[][]
}

/** Values that the texts name in braces. */
export type Names = { product: string } & Record<string, string>

const starts: [start: RegExp, kind: BlockKind][] = [
  [/^#### /, 'title3'],
  [/^### /, 'title2'],
  [/^## /, 'title1'],
  [/^# /, 'title'],
  [/^> ?/gm, 'items'],
  [/^- /gm, 'list'],
  [/^(?=更新日期: .+生效日期: )/, 'dates'],
  [/^(?=\**(?:更新|生效)日期: )/, 'date'],
  [/^/, 'content'],
]

const marks = /\*\*(.+?)\*\*|\[(.+?)\]\((.+?)\)|<(http.+?)>/

function runsOf(line: string): Run[] {
  const mark = line.match(marks)
  if (!mark) return line ? [{ text: line }] : []
  const [whole, bold, label, target, address] = mark
  const run = bold ? { text: bold, isBold: true } : { text: label ?? address!, url: target ?? address }
  return [...runsOf(line.slice(0, mark.index)), run, ...runsOf(line.slice(mark.index! + whole.length))]
}

const productMark = /^(#* ?)\[([^\]]+)\] ?(?!\()/

/**
 * Reads a text that is written in a little Markdown. A part that begins with a product's name in brackets stands in
 * that product's text alone; after a heading it takes its whole section along.
 */
export function readProtocol(text: string, names: Names): Block[] {
  const isMeant = (part: string) => [undefined, names.product].includes(part.match(productMark)?.[2])
  const values: Record<string, string> = { ...operator, ...names }
  let sections = 0
  return text
    .split(/^(?=## )/m)
    .filter(isMeant)
    .flatMap((section) => section.trim().split(/\n{2,}/))
    .filter(isMeant)
    .map((part) => {
      const filled = part
        .replace(productMark, '$1')
        .replace(/\{(\w+)\}/g, (_, name: string) => (name === 'n' ? String(++sections) : values[name]!))
        .replaceAll('&nbsp;', '\u00a0')
      const [start, kind] = starts.find(([pattern]) => filled.search(pattern) === 0)!
      return { kind, lines: filled.replace(start, '').split('\n').map(runsOf) }
    })
}
