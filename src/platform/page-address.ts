/** A page's address as written, taken apart without decoding anything. */
interface PageAddress {
  /** The path without its leading "/", as the page table has it. */
  route: string
  options: Record<string, string>
}

export function parseAddress(url: string): PageAddress {
  const end = url.indexOf('?')
  const path = end < 0 ? url : url.slice(0, end)
  return { route: path.replace(/^\/+/, ''), options: end < 0 ? {} : parseQuery(url.slice(end + 1)) }
}

/** Splits at "&" and at the first "=" of each pair; "+" and escapes stay as they are. */
export function parseQuery(text: string) {
  const options: Record<string, string> = {}
  for (const pair of text.split('&')) {
    if (!pair) continue
    const at = pair.indexOf('=')
    if (at < 0) options[pair] = ''
    else options[pair.slice(0, at)] = pair.slice(at + 1)
  }
  return options
}

export function joinAddress({ route, options }: PageAddress) {
  const query = Object.entries(options)
    .map(([key, value]) => `${key}=${value}`)
    .join('&')
  return `/${route}${query && `?${query}`}`
}

/** The text behind one encoding; a text that was never encoded comes back as it is. */
export function decodeOnce(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** A page's query. Each value was encoded once when it was written and is decoded once here. */
export class PageQuery {
  constructor(readonly raw: Record<string, string>) {}

  has(key: string) {
    return key in this.raw
  }

  text(key: string) {
    return decodeOnce(this.raw[key] ?? '')
  }

  /** An address inside the query. Older links encoded it twice. */
  webAddress(key: string) {
    const address = this.text(key)
    return /^https?:\/\//.test(address) ? address : decodeOnce(address)
  }

  json<T>(key: string): T | undefined {
    try {
      return JSON.parse(this.text(key)) as T
    } catch {
      return undefined
    }
  }

  /** Every value with its type: records and lists parsed, "true" and "false" as booleans. */
  typed(): Record<string, unknown> {
    return Object.fromEntries(Object.keys(this.raw).map((key) => [key, typedValue(this.text(key))]))
  }
}

export function typedValue(text: string): unknown {
  if (text === 'true') return true
  if (text === 'false') return false
  if (!/^[{[].+[}\]]$/s.test(text)) return text
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}
