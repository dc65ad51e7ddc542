/*
 * Installs packages first, as Vite can't be imported before, then starts its server and announces
 * address and sample account.
 */
import { announce, install, need, portOr, served } from './project.js'

const port = portOr(5173)
need(await install())

const { createServer } = await import('vite')
const server = await createServer({ server: { port } })
await served(server.listen())
const { sampleAccount } = await server.ssrLoadModule('/sample/accounts.ts')
announce(server.resolvedUrls.local[0], sampleAccount)
