import type { NoticeInfo } from '@/api/service'
import { pageEvent } from '@/common/bus'
import { logFailure } from '@/common/log'
import { $api, RequestError } from '@/common/request'
import { sleepTimer } from '@/common/timing'
import { getCheckUpdateState, getCurrentVersionCode } from './version'

export { installNewVersion, skipNextVersion } from './version'

const noticeEvent = pageEvent<[NoticeInfo]>('notice_change')
export const bindNoticeEvent = noticeEvent.on
export const emitNoticeEvent = noticeEvent.emit

const retryDelay = 500

/** Asks until the network answers. */
export async function queryNoticeDef(checkUpdate: number, versionCode: number | string) {
  for (;;) {
    try {
      return await $api.queryNotice({ checkUpdate, versionCode })
    } catch (error) {
      if (!(error instanceof RequestError) || error.statusCode !== '000') return undefined
      logFailure('公告查询', error.msg)
      await sleepTimer(retryDelay)
    }
  }
}

/** Shows the backend's notice or update offer; true when there is none. */
export async function queryNotice(checkUpdate?: number, isSilent = false) {
  const reply = await queryNoticeDef(checkUpdate || getCheckUpdateState(), getCurrentVersionCode())
  if (reply?.code !== 20000 || !reply.data) return true
  if (!isSilent) emitNoticeEvent(reply.data)
  return false
}
