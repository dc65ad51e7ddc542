import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { create, type Font } from 'fontkit'
import PDFDocument from 'pdfkit'

const require = createRequire(import.meta.url)
const font = (weight: number, subset = 'chinese-simplified') =>
  require.resolve(`@fontsource/noto-sans-sc/files/noto-sans-sc-${subset}-${weight}-normal.woff`)

const weights = { regular: 400, bold: 600 }
type Weight = keyof typeof weights

const usual = create(readFileSync(font(400))) as Font
const subsets = Object.entries(require('@fontsource/noto-sans-sc/unicode.json') as Record<string, string>)

/** The file that has a letter which the usual one lacks, as some names do. */
function subsetOf(letter: string) {
  const code = letter.codePointAt(0)!
  if (usual.hasGlyphForCodePoint(code)) return undefined
  const isIn = (range: string) => {
    const [from = 0, to = from] = range
      .replace('U+', '')
      .split('-')
      .map((end) => Number.parseInt(end, 16))
    return from <= code && code <= to
  }
  return subsets.find(([, ranges]) => ranges.split(',').some(isIn))?.[0].replace(/\D/g, '')
}

/** A text in pieces that one file of the font can write. */
function runsOf(text: string) {
  const runs: { text: string; subset?: string }[] = [{ text: '' }]
  for (const letter of text) {
    const subset = letter > '\u2fff' ? subsetOf(letter) : undefined
    if (runs.at(-1)!.subset === subset) runs.at(-1)!.text += letter
    else runs.push({ text: letter, subset })
  }
  return runs.filter((run) => run.text)
}

export const ink = { text: '#1b2333', soft: '#4a5468', note: '#646e82', line: '#e7ebf3', blue: '#1c58e5' }

/** A4 in points, with its margins. */
const page = { width: 595.28, height: 841.89, side: 51, top: 40, bottom: 31 }
export const left = page.side
export const width = page.width - 2 * page.side
const bodyTop = page.top + 36
const bodyEnd = page.height - page.bottom - 34

interface TextStyle {
  size?: number
  isBold?: boolean
  color?: string
  align?: 'left' | 'right'
  lead?: number
}

/** One cell of a table row: what it says and where. */
export interface Cell extends TextStyle {
  text: string
  x: number
  width: number
}

/** White paper that fills from the top and turns its own pages. */
export class Paper {
  private readonly document = new PDFDocument({
    size: 'A4',
    margin: 0,
    bufferPages: true,
    autoFirstPage: false,
  })
  y = bodyTop

  constructor(
    private readonly running: string,
    private readonly title: string,
  ) {
    for (const [name, weight] of Object.entries(weights)) this.document.registerFont(name, font(weight))
  }

  private style({ size = 9.75, isBold = false, color = ink.text }: TextStyle, subset?: string) {
    const weight: Weight = isBold ? 'bold' : 'regular'
    return this.document
      .font(subset ? font(weights[weight], subset) : weight)
      .fontSize(size)
      .fillColor(color)
  }

  /** How much of a line's height the letters leave free. */
  private gap = ({ size = 9.75, lead = 15 }: TextStyle) => lead - size * 1.448

  write(text: string, x: number, y: number, style: TextStyle & { width?: number } = {}) {
    const runs = runsOf(text)
    runs.forEach(({ text: piece, subset }, index) => {
      const options = {
        width: style.width,
        align: style.align,
        lineGap: this.gap(style),
        lineBreak: style.width !== undefined,
        continued: index < runs.length - 1,
      }
      const pen = this.style(style, subset)
      if (index) pen.text(piece, options)
      else pen.text(piece, x, y + this.gap(style) / 2, options)
    })
  }

  heightOf = ({ text, width, ...style }: Cell) =>
    this.style(style).heightOfString(text, { width, lineGap: this.gap(style) })

  line(y: number, { weight = 0.75, color = ink.line } = {}) {
    this.document
      .moveTo(left, y)
      .lineTo(left + width, y)
      .lineWidth(weight)
      .strokeColor(color)
      .stroke()
  }

  /** The app's sign: waves in a circle. */
  sign(x: number, y: number, size: number) {
    const { document } = this
    document
      .save()
      .translate(x, y)
      .scale(size / 24)
    document.circle(12, 12, 12).fill(ink.blue)
    document.lineWidth(2).strokeColor('#ffffff')
    for (const height of [11, 16]) document.path(`M1 ${height}q3-3 6 0t6 0t6 0t4-1`).stroke()
    document.restore()
  }

  addPage({ isCover = false } = {}) {
    this.document.addPage()
    this.y = bodyTop
    if (isCover) return
    const style = { size: 9, color: ink.note }
    this.write(this.running, left, page.top, style)
    this.write(this.title, left, page.top, { ...style, width, align: 'right' })
    this.line(page.top + 21)
  }

  /** Turns the page unless this much still fits. */
  need(height: number) {
    if (this.y + height <= bodyEnd) return false
    this.addPage()
    return true
  }

  get number() {
    return this.document.bufferedPageRange().count
  }

  /** Goes back to the first page, for what is only known at the end. */
  toCover() {
    this.document.switchToPage(0)
  }

  /** Numbers the pages and gives the whole document. */
  async finish(footer: (page: number) => string): Promise<Uint8Array<ArrayBuffer>> {
    const { count } = this.document.bufferedPageRange()
    for (let index = 0; index < count; index++) {
      this.document.switchToPage(index)
      const y = page.height - page.bottom - 14
      const style = { size: 9, color: ink.note }
      this.line(y - 9)
      this.write(footer(index + 1), left, y, style)
      this.write(String(index + 1), left, y, { ...style, width, align: 'right' })
    }
    const parts: Buffer[] = []
    this.document.on('data', (part: Buffer) => parts.push(part))
    const end = new Promise((resolve) => this.document.on('end', resolve))
    this.document.end()
    await end
    return new Uint8Array(Buffer.concat(parts))
  }
}
