import { Marked, Tokenizer, type Token, type Tokens } from 'marked'
import { safeNodes } from '@/common/markup'

/**
 * Words between stars. Unlike in English the last star may follow a "：" and touch the next word, as in
 * `**注册资本：**100万元`. Stars before a closing sign hide something (张**，). So may the last ones of such words:
 * `**张****` and `**李***，`, but not `**上海***公司**`.
 */
const starred =
  /^(\*{1,3})(?!\*(?!ST)|[\s\p{Pe}\p{Pf}，。、；：！？,;@])(.*?(?:[^*\n]|\p{sc=Han}(?:\*\*(?=\*\*)|\*(?=\*\*(?!\p{L})))))\1(?!\*)/u
/** Figures are hidden or multiplied (138****5678, 3*4), and the star of *ST is part of a name. */
const isPlain = (text: string) => /^(\d\*+\d|[^*]?\*ST)/.test(text)
const hasLetter = (text: string) => /[\p{L}\p{N}]/u.test(text)
/** 张**（60%）是**最大股东**, but not 公司**（已注销）** or 案号为**（2024）浙0110执1号** */
const isBehindName = (text: string) => /^[（(](?!\d{4}[）)])[^）)]*[）)]./.test(text)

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
    // "[注]: 单位为万元" is a text, not the address of a link.
    def: () => undefined,
    // "2025. " is a year.
    list: (src) => (/^ *\d{4}/.test(src) ? undefined : false),
    // What stands right below a table is no row of it.
    table(src) {
      const [rows = ''] = /^(?:.*\|.*(?:\n|$))+/.exec(src) ?? []
      return Tokenizer.prototype.table.call(this, rows)
    },
    emStrong(src, _, before = '') {
      if (!src.startsWith('*')) return false
      if (before === '*' || isPlain(before + src)) return undefined
      const [raw, stars, text] = starred.exec(src) ?? []
      if (!raw || !text || (hasLetter(before) && isBehindName(text))) return undefined
      // Inside a word they hide a part of it.
      if (stars !== '**' && hasLetter(before + src.charAt(raw.length))) return undefined
      const type = stars === '*' ? 'em' : 'strong'
      return { type, raw, text, tokens: this.lexer.inlineTokens(text) }
    },
  },
})

/** The beginning of a tag, a sign, a link, *ST or a bracket behind stars: only what follows says what it is. */
const openEnd =
  /(?:<[\w /="'#:;.-]*|&#?\w*|!?\[[^\]\n]{0,20}(?:\](?:\([^)\n]*)?)?|\*S|\*\*[（(][^）)\n]{0,20}[）)]?)$/

/** What can be drawn of a text that breaks off: whole rows of a table, and no mark that waits for its other half. */
function whatIsWhole(text: string) {
  const shown = text
    .replace(openEnd, '')
    .replace(/[-#*|:`\\\s]+$/, '')
    .replace(/(^|\n) *(\|[^\n]*|[\d.)]+)$/, '')
  if (shown.endsWith('*')) return shown
  const line = shown.slice(shown.lastIndexOf('\n') + 1)
  const missing = ['**', '***', '*', '`'].find((mark) =>
    /<\/(strong|em|code)>$/.test(markdown.parseInline(line + mark, { async: false })),
  )
  return shown + (missing ?? '')
}

/** A text by its paragraphs, lists and tables. While it grows only the last of them changes. */
export const blocksOf = (text: string, isUnfinished = false): Token[] =>
  markdown.lexer(isUnfinished ? whatIsWhole(text) : text).filter(({ type }) => type !== 'space')

export const drawBlock = (block: Token) => safeNodes(markdown.parser([block]))

/** A text for where marks aren't drawn, such as a chat. Lists and tables keep theirs, which read well there too. */
export function plainText(text: string) {
  let plain = text.replace(/^#+ /gm, '')
  markdown.walkTokens(markdown.lexer(plain), ({ type, raw, text: words }: Tokens.Generic) => {
    if (type === 'strong' || type === 'em') plain = plain.replace(raw, () => words)
  })
  return plain
}
