export interface HttpReply {
  status: number
  headers: Record<string, string>
  body: unknown
}

interface HttpRequest {
  url: string
  method?: 'GET' | 'POST'
  headers?: Record<string, string>
  body?: BodyInit
  timeout?: number
}

const textOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value))

/** Request data as address query or form fields. Absent values are left out, lists and records go as JSON. */
export const formFields = (data: object = {}) =>
  new URLSearchParams(
    Object.entries(data)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([key, value]) => [key, textOf(value)]),
  )

/** The signal's own way to say this is unknown to phones of 2021. */
function timeLimit(time: number) {
  const limit = new AbortController()
  setTimeout(() => limit.abort(), time)
  return limit.signal
}

async function send({ url, method = 'GET', headers, body, timeout = 60_000 }: HttpRequest) {
  return fetch(url, { method, headers, body, signal: timeLimit(timeout) })
}

const headersOf = (response: Response) => Object.fromEntries(response.headers)

const longestStandstill = 60_000

export const httpTransport = {
  /** One request with a JSON reply. Fails only when no reply came; a body that is no JSON comes as text. */
  async request(request: HttpRequest): Promise<HttpReply> {
    const response = await send(request)
    const text = await response.text()
    let body: unknown = text
    try {
      body = JSON.parse(text)
    } catch {
      // An error page of some server between; the caller reads the status.
    }
    return { status: response.status, headers: headersOf(response), body }
  },

  /**
   * Fetches a file and reports its progress in percent while the length is known. A slow download goes on, one
   * that stands still fails.
   */
  async download(url: string, onProgress?: (percent: number) => void) {
    const standstill = new AbortController()
    let timer = 0
    const expectData = () => {
      clearTimeout(timer)
      timer = window.setTimeout(() => standstill.abort(), longestStandstill)
    }
    expectData()
    const response = await fetch(url, { signal: standstill.signal })
    const total = Number(response.headers.get('content-length'))
    const parts: BlobPart[] = []
    let received = 0
    for await (const part of readParts(response)) {
      expectData()
      parts.push(part as BlobPart)
      received += part.length
      if (total) onProgress?.(Math.floor((100 * received) / total))
    }
    clearTimeout(timer)
    const type = response.headers.get('content-type') ?? ''
    return { status: response.status, file: new Blob(parts, { type }) }
  },

  /** One POST whose reply is read as it arrives. */
  async stream(request: HttpRequest, onText: (text: string) => void, signal?: AbortSignal) {
    const { url, headers, body } = request
    const response = await fetch(url, { method: 'POST', headers, body, signal })
    const decoder = new TextDecoder()
    for await (const part of readParts(response)) onText(decoder.decode(part, { stream: true }))
    return { status: response.status }
  },

  upload: (url: string, fields: Record<string, string | Blob>, headers: Record<string, string>) => {
    const form = new FormData()
    for (const [name, value] of Object.entries(fields)) form.append(name, value)
    return httpTransport.request({ url, method: 'POST', headers, body: form })
  },
}

async function* readParts(response: Response) {
  const reader = response.body?.getReader()
  while (reader) {
    const { done, value } = await reader.read()
    if (done) return
    yield value
  }
}
