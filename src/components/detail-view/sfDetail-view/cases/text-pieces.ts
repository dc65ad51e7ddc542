import type { TextPiece } from '@/api/judicial'
import { recordsIn } from '../../fields'

/** A line break, as the backend or as plain text has it. */
const lineBreak = /<br\s*\/?>|\n/

/** A long text by paragraphs. */
export function paragraphsOf(pieces: unknown): TextPiece[][] {
  const paragraphs: TextPiece[][] = [[]]
  for (const { type, content } of recordsIn(pieces) as TextPiece[]) {
    const [first = '', ...others] = type === 'tag' ? [content] : String(content ?? '').split(lineBreak)
    paragraphs.at(-1)!.push({ type, content: first })
    for (const text of others) paragraphs.push([{ type, content: text }])
  }
  return paragraphs
    .map((paragraph) => paragraph.filter(({ content }) => content))
    .filter((paragraph) => paragraph.some(({ content }) => content.trim()))
}
