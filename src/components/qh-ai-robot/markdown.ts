import { Marked, type Token } from 'marked'
import { safeNodes } from '@/common/markup'

/**
 * Words between stars. Unlike in English the last star may follow a "：" and touch the next word, as in
 * `**注册资本：**100万元`. Stars before a closing sign hide something (张**，), and the star of *ST is part of a name.
 */
const starred = /^(\*{1,3})(?!\*(?!ST)|[\s\p{Pe}\p{Pf}，。、；：！？,;@])(.*?[^*\n])\1(?!\*)/u
/** Figures are hidden or multiplied: 138****5678, 3*4. */
const isAmongFigures = (text: string) => /^\d\*+\d/.test(text)
const hasLetter = (text: string) => /[\p{L}\p{N}]/u.test(text)

const markdown = new Marked({
  gfm: true,
  breaks: true,
  tokenizer: {
    // 100~200万元 is a range.
    del: () => undefined,
    // An address would take in the Chinese text after it.
    url: () => undefined,
    // The "-" of a list that begins would make a heading of the line above.
    lheading: () => undefined,
    emStrong(src, _, before = '') {
      if (!src.startsWith('*')) return false
      if (before === '*' || isAmongFigures(before + src)) return undefined
      const [raw, stars, text] = starred.exec(src) ?? []
      if (!raw || !text) return undefined
      // Inside a word they hide a part of it.
      if (stars !== '**' && hasLetter(before + src.charAt(raw.length))) return undefined
      const type = stars === '*' ? 'em' : 'strong'
      return { type, raw, text, tokens: this.lexer.inlineTokens(text) }
    },
  },
})

/** What can be drawn of a text that breaks off: whole rows of a table, and no mark that waits for its other half. */
function whatIsWhole(text: string) {
  const shown = text.replace(/[-#*|:\s]+$/, '').replace(/(^|\n)\|[^\n]*$/, '')
  const marks = shown.slice(shown.lastIndexOf('\n') + 1).match(/\*+/g) ?? []
  return marks.filter((stars) => stars === '**').length % 2 ? `${shown}**` : shown
}

/** A text by its paragraphs, lists and tables. While it grows only the last of them changes. */
export const blocksOf = (text: string, isUnfinished = false): Token[] =>
  markdown.lexer(isUnfinished ? whatIsWhole(text) : text).filter(({ type }) => type !== 'space')

export const drawBlock = (block: Token) => safeNodes(markdown.parser([block]))
