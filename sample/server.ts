import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import { etag } from 'hono/etag'
import type { AddressInfo } from 'node:net'
import { backend } from './backend'
import { fileAt, headersOf } from './site'

const build = 'sample/dist'

const server = new Hono()

server.use('/api/*', compress())
server.route('/', backend)

server.use(
  etag(),
  serveStatic({
    root: build,
    precompressed: true,
    rewriteRequestPath: fileAt,
    onFound(path, context) {
      const file = path.slice(build.length).replaceAll('\\', '/')
      for (const [name, value] of Object.entries(headersOf(file))) context.header(name, value)
    },
  }),
)

/** Serves the built app, the mobile web site and the sample backend; a taken port moves on to the next. */
export async function serveSample(port: number) {
  for (;;) {
    try {
      return await listen(port)
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error
      port++
    }
  }
}

const hostname = '127.0.0.1'

function listen(port: number) {
  return new Promise<{ address: string; close: () => void }>((resolve, reject) => {
    const listener = serve({ fetch: server.fetch, port, hostname }, (info: AddressInfo) =>
      resolve({ address: `http://${hostname}:${info.port}`, close: () => listener.close() }),
    )
    listener.once('error', reject)
  })
}
