import { getRequestListener } from '@hono/node-server'
import type { Plugin } from 'vite'
import { example } from '../sample/relation-graph/example'
import { fileAt, isBackendCall } from '../sample/site'

/**
 * During development the sample backend runs inside the dev server and reloads with its files. VITE_SAMPLE tells
 * the app that this backend also plays the other side of what only a phone can do.
 */
export function sampleServer(): Plugin {
  return {
    name: 'sample-server',
    config(_, { command, mode }) {
      if (command !== 'serve' && mode !== 'sample') return
      process.env.VITE_SAMPLE = '1'
      process.env.VITE_SAMPLE_RELATION = `${example.orderNo},${example.names}`
    },
    configureServer(server) {
      server.middlewares.use((request, response, next) => {
        const { pathname, search } = new URL(request.url ?? '/', 'http://localhost')
        if (isBackendCall(pathname)) {
          void server.ssrLoadModule('/sample/backend.ts').then(({ backend }) => {
            void getRequestListener(backend.fetch)(request, response)
          }, next)
          return
        }
        const file = fileAt(pathname)
        if (file !== pathname) request.url = file + search
        next()
      })
    },
  }
}
