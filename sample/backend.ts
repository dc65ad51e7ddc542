import { Hono } from 'hono'
import { contextStorage } from 'hono/context-storage'
import { accountOf, findAccount, sampleAccount, wasReplaced } from './accounts'
import { areas } from './areas'
import { answers } from './assistant/stream'
import { files } from './files'
import { Answer, type Handler } from './handlers'
import { jobPage } from './job-page'
import { createOrder } from './orders'
import { providers } from './providers'
import { relationApp } from './relation-graph/page'
import { questionnaire } from './questionnaire'
import { reportFiles } from './report/files'
import { uploads } from './uploads'

const plainPath = (path: string) => path.replace(/^\/+/, '')

const routes = new Map<string, Handler>(
  areas.flat().map(([call, handler]) => [`${call.method} ${plainPath(call.path)}`, handler]),
)

/** The one way to the pages of a person within a company is a query of an earlier time. */
createOrder(
  {
    name: '杭州珩渡智能装备股份有限公司',
    idCard: '祁牧野',
    keyType: 'per',
    queryType: '4',
  },
  { account: findAccount(sampleAccount.mobile), headers: new Headers() },
)

/** The sample backend: answers the app's own catalogue of calls with invented companies. */
export const backend = new Hono()

/** The app's log names the reason, too. */
backend.onError((error, context) => {
  console.error(error)
  return context.json({ error: error.message }, 500)
})

backend.use(contextStorage())
backend.route('/', answers)
backend.route('/', files)
backend.route('/', reportFiles)
backend.route('/', uploads)
backend.route('/', providers)
backend.route('/', relationApp)
backend.route('/', questionnaire)
backend.route('/', jobPage)

backend.all('/api/*', async (context) => {
  const { req } = context
  const path = plainPath(req.path.slice('/api/'.length))
  const handler = routes.get(`${req.method} ${path}`)
  if (!handler) {
    const msg = `样例服务没有接口 ${req.method} ${path}`
    console.error(msg)
    return context.json({ code: 500, msg, data: null })
  }

  const token = req.header('authorization') ?? ''
  const account = accountOf(token)
  if (token && !account)
    return context.json(
      { code: 401, msg: '登录已失效' },
      401,
      wasReplaced(token) ? { errorCode: '1001' } : {},
    )

  const isJson = req.header('content-type')?.includes('json')
  const request =
    req.method === 'GET'
      ? req.query()
      : isJson
        ? await req.json()
        : Object.fromEntries(new URLSearchParams(await req.text()))
  const reply = await handler(request as never, { account, headers: req.raw.headers })
  if (reply instanceof Answer) return context.json(reply.body, reply.status as 200, reply.headers)
  return context.json({ code: 20000, msg: '', data: reply ?? null })
})
