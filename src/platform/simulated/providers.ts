import { httpTransport } from '../http-transport'
import { localStore } from '../local-store'

/** Who uses the phone: the sample account's owner, or somebody the service has never seen. */
export type Person = 'sample' | 'new'

/** Asks the other side, which the sample backend plays. A proof counts for this installation only. */
export async function askProvider<Reply>(path: string, data: object) {
  const { status, body } = await httpTransport.request({
    url: `/api/sample/${path}`,
    method: 'POST',
    headers: { 'content-type': 'application/json', 'app-uuid': localStore.get('app_uuid') },
    body: JSON.stringify(data),
  })
  if (status !== 200) throw new Error(`The sample backend answered ${status}`)
  return body as Reply
}
