import { httpTransport } from '../http-transport'
import { localStore } from '../local-store'
import { SignInError } from '../sign-in-error'

/** Who uses the phone: the sample account's owner, or somebody the service has never seen. */
export type Person = 'sample' | 'new'

/** Asks the other side, which the sample backend plays. A proof counts for this installation only. */
export async function askProvider<Reply>(path: string, data: object) {
  const reply = await httpTransport
    .request({
      url: `/api/sample/${path}`,
      method: 'POST',
      headers: { 'content-type': 'application/json', 'app-uuid': localStore.get('app_uuid') },
      body: JSON.stringify(data),
    })
    .catch(() => undefined)
  if (reply?.status !== 200) throw new SignInError(1000, '对方没有回应')
  return reply.body as Reply
}
