import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { accountOf } from './accounts'

const largestFile = 5 * 1024 * 1024
const keptPictures = 100

/** Pictures that users sent with their feedback, the oldest first. */
const pictures = new Map<string, File>()

export const isStored = (id: unknown) => pictures.has(String(id))

const isPicture = ({ type }: File) => /^image\/(png|jpeg|gif|webp|heic)$/.test(type)

export const uploads = new Hono()
  .post('/api/feedBack/uploadFile', bodyLimit({ maxSize: largestFile + 10_000 }), async ({ req, json }) => {
    if (!accountOf(req.header('authorization') ?? '')) return json({ code: 401, msg: '请先登录' })
    const { file } = await req.parseBody()
    if (!(file instanceof File) || !isPicture(file)) return json({ code: 500, msg: '请上传图片' })
    const fileUuid = randomUUID()
    pictures.set(fileUuid, file)
    if (pictures.size > keptPictures) pictures.delete(pictures.keys().next().value!)
    return json({ code: 20000, msg: '', data: { fileUuid } })
  })
  .get('/api/feedBack/file/:id', async (context) => {
    const picture = pictures.get(context.req.param('id'))
    if (!picture) return context.notFound()
    return context.body(await picture.arrayBuffer(), 200, {
      'Content-Type': picture.type,
      'X-Content-Type-Options': 'nosniff',
    })
  })
