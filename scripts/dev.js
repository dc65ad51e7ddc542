import { announce, install, need, portOr } from './project.js'

const port = portOr(5173)
need(await install())

const { createServer } = await import('vite')
const server = await createServer({ server: { port } })
await server.listen()
const { sampleAccount } = await server.ssrLoadModule('/sample/accounts.ts')
announce(server.resolvedUrls.local[0], sampleAccount)
