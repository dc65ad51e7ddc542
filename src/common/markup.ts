import { h, type VNode } from 'vue'
import { config } from '@/config'
import { isWebAddress } from './web-address'

/** Tags that backend markup may use; everything else comes through as its text. */
const plainTags = new Set(
  'b,br,div,em,font,h1,h2,h3,h4,hr,i,li,mark,ol,p,pre,span,strong,sub,sup,table,tbody,td,th,thead,tr,u,ul'.split(
    ',',
  ),
)
const droppedTags = new Set(['script', 'style', 'template', 'iframe', 'object', 'head', 'title'])

/** Greys mark the label of a match; any other colour, and the emphasis tags, mark the searched word. */
const markTags = new Set(['em', 'font', 'mark'])
const greys = /#(?:666|999)/i

function classOf(element: Element) {
  const colour =
    element.getAttribute('color') ?? element.getAttribute('style')?.match(/(?:^|[;\s])color:\s*([^;]+)/)?.[1]
  if (colour) return greys.test(colour) ? 'match-label' : 'hit'
  return markTags.has(element.localName) || element.classList.contains('fc-text') ? 'hit' : undefined
}

const parse = (markup: string) => new DOMParser().parseFromString(markup, 'text/html').body

/** Articles hold small pictures themselves, and name those of the service by their path alone. */
function pictureAddress(src: string) {
  if (!src || /^data:image\//i.test(src)) return src
  try {
    const { href } = new URL(src, config.urlApi)
    return isWebAddress(href) ? href : ''
  } catch {
    return ''
  }
}

function picture(element: Element) {
  const src = pictureAddress(element.getAttribute('src')?.trim() ?? '')
  return src && h('img', { src, alt: element.getAttribute('alt') ?? '' })
}

/** A date, or a few characters in brackets, as the names of companies have them. */
const wholePart = /(\d{4}(?:-\d\d-\d\d|年\d\d?月\d\d?日)|[（(][^()（）\d]{1,6}[)）])/

/** A text in which no line ends within such a part. */
export function unbroken(text: string): string | (VNode | string)[] {
  const parts = text.split(wholePart)
  if (parts.length < 2 || parts[1] === text) return text
  return parts.map((part, index) => (index % 2 ? h('span', { class: 'unbroken' }, part) : part))
}

function copy(node: Node, hasPictures: boolean): VNode | string | (VNode | string)[] {
  if (node.nodeType === Node.TEXT_NODE) return unbroken(node.textContent ?? '')
  if (!(node instanceof Element) || droppedTags.has(node.localName)) return ''
  if (node.localName === 'img') return hasPictures ? picture(node) : ''
  const children = [...node.childNodes].flatMap((child) => copy(child, hasPictures))
  if (!plainTags.has(node.localName)) return children
  const number = (name: string) => node.getAttribute(name)?.match(/^\d{1,3}$/)?.[0]
  return h(
    node.localName,
    {
      class: classOf(node),
      colspan: number('colspan'),
      rowspan: number('rowspan'),
      start: number('start'),
    },
    children,
  )
}

const hasMarkup = (text: string) => /[<&]/.test(text)

/**
 * The one way in which markup from outside reaches the page: it is read in a document of its own, where nothing
 * runs, and built anew from a short list of tags without any of their attributes. Only articles have pictures.
 */
export const safeNodes = (markup: unknown, hasPictures = false): (VNode | string)[] => {
  const text = String(markup ?? '')
  return hasMarkup(text)
    ? [...parse(text).childNodes].flatMap((node) => copy(node, hasPictures))
    : [unbroken(text)].flat()
}

/** Gives every `font` tag the class that marks a hit. */
export const replaceFontCss = (markup: string) => markup.replace(/<font\b/gi, "<font class='fc-text'")

/** The text of a name that may hold markup. */
export function extractHtmlText(markup?: string | number | null) {
  const text = String(markup ?? '')
  return (hasMarkup(text) ? (parse(text).textContent ?? '') : text).replace(/[\r\n]/g, '').trim()
}

export interface TextPart {
  text: string
  isHit: boolean
}

/** Full-width signs and what a keyboard without them types. */
const alikeSigns = ['（(', '）)', '：:', '！!', '；;', '？?', '【[', '】]', '“”"', "‘’'"]

const escapeSigns = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

function patternOf(words: string) {
  return [...words]
    .map((sign) => {
      const alike = alikeSigns.find((signs) => signs.includes(sign))
      return alike ? `(?:${[...alike].map(escapeSigns).join('|')})` : escapeSigns(sign)
    })
    .join('')
}

/**
 * A text cut at the places where the user's own words stand in it: all of them together, or else each by itself.
 * What is repeated is a hit once.
 */
export function splitHits(text: string, words: string): TextPart[] {
  const wanted = words.trim()
  if (!wanted) return [{ text, isHit: false }]
  const whole = patternOf(wanted)
  const pattern = new RegExp(whole, 'i').test(text) ? whole : wanted.split(/\s+/).map(patternOf).join('|')
  const parts = text.split(new RegExp(`(${pattern})`, 'i'))
  return parts
    .map((part, index) => ({ text: part, isHit: index % 2 === 1 && parts.indexOf(part) === index }))
    .filter((part) => part.text)
}
