import { announce, install, need } from './project.js'

need(await install())

const { createServer } = await import('vite')
const server = await createServer({ server: { port: Number(process.env.PORT || 5173) } })
await server.listen()
const { sampleAccount } = await server.ssrLoadModule('/sample/accounts.ts')
announce(server.resolvedUrls.local[0], sampleAccount)
