/** One call of the backend: what is sent where. The types of request and reply travel with it. */
export interface Call<Request = unknown, Reply = unknown, As extends SentAs = SentAs> {
  method: 'GET' | 'POST'
  /** Joined to the backend's address as written; some begin with "/". */
  path: string
  /** How the data is sent: as the address's query, as form fields or as JSON. */
  as: As
  /** A ready reply may be answered from memory. */
  isCacheable?: true
  /** Only carries the types. */
  readonly types?: (request: Request) => Reply
}

type SentAs = 'query' | 'form' | 'json'

/** Data whose fields are still open, or belong to the caller. */
export type Fields = Record<string, unknown>

export const get = <Request = void, Reply = unknown>(path: string): Call<Request, Reply, 'query'> => ({
  method: 'GET',
  path,
  as: 'query',
})

export const postForm = <Request = void, Reply = unknown>(path: string): Call<Request, Reply, 'form'> => ({
  method: 'POST',
  path,
  as: 'form',
})

export const postJson = <Request = void, Reply = unknown>(path: string): Call<Request, Reply, 'json'> => ({
  method: 'POST',
  path,
  as: 'json',
})

export const cacheable = <Request, Reply, As extends SentAs>(call: Call<Request, Reply, As>) => ({
  ...call,
  isCacheable: true as const,
})

/** What every reply is wrapped in. */
export interface ResponseEnvelope<Data = unknown> {
  /** 20000 is success. */
  code?: number
  msg?: string
  data: Data
  /** True marks success of the assistant's calls, which answer without a code. */
  status?: boolean
  /** A few calls report a failure by this alone. */
  success?: boolean
}
