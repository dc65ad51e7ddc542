import { announce, build, install, need } from './project.js'

need(await install())
need(await build())

const { register } = await import('tsx/esm/api')
register()
const { serveSample } = await import('../sample/server.ts')
const { sampleAccount } = await import('../sample/accounts.ts')
const { prepareSearch } = await import('../sample/found-records.ts')
const { address } = await serveSample(Number(process.env.PORT || 3000))
announce(address, sampleAccount)
await prepareSearch()
