import { announce, build, install, need, portOr, served } from './project.js'

const port = portOr(3000)
need(await install())
need(await build())

const { register } = await import('tsx/esm/api')
register()
const { serveSample } = await import('../sample/server.ts')
const { sampleAccount } = await import('../sample/accounts.ts')
const { prepareSearch } = await import('../sample/found-records.ts')
const { address } = await served(serveSample(port))
announce(address, sampleAccount)
await prepareSearch()
