import { marked, type Token } from 'marked'
import { safeNodes } from '@/common/markup'

/** A text by its paragraphs, lists and tables. While it grows only the last of them changes. */
export const blocksOf = (text: string): Token[] =>
  marked.lexer(text, { gfm: true, breaks: true }).filter(({ type }) => type !== 'space')

export const drawBlock = (block: Token) => safeNodes(marked.parser([block]))
