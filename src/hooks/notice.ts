import type { NoticeInfo } from '@/api/service'
import { pageEvent } from '@/common/bus'
import { isOffline } from '@/common/failure'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { sleepTimer } from '@/common/timing'
import { getCheckUpdateState, getCurrentVersionCode } from '@/common/version'

export { installNewVersion, skipNextVersion } from '@/common/version'

const noticeEvent = pageEvent<[NoticeInfo]>('notice_change')
export const bindNoticeEvent = noticeEvent.on
export const emitNoticeEvent = noticeEvent.emit

const firstPause = 500
const longestPause = 60_000

/** Asks until the network answers, less and less often. */
async function queryNoticeDef(checkUpdate: number, versionCode: number) {
  for (let pause = firstPause; ; pause = Math.min(2 * pause, longestPause)) {
    try {
      return await $api.queryNotice({ checkUpdate, versionCode })
    } catch (error) {
      if (!isOffline(error)) return undefined
      logFailure('公告查询', error)
      await sleepTimer(pause)
    }
  }
}

/** Shows the backend's notice or update offer and answers it: null when there is none, nothing when nobody knows. */
export async function queryNotice(checkUpdate?: number, isSilent = false) {
  const reply = await queryNoticeDef(checkUpdate || getCheckUpdateState(), getCurrentVersionCode())
  if (reply?.code !== 20000) return undefined
  const notice = reply.data
  // A backend with nothing to say may answer an empty record.
  if (!notice?.title && !notice?.content) return null
  if (!isSilent) emitNoticeEvent(notice)
  return notice
}

/** Whether a notice offers a newer version. */
export const offersUpdate = ({ type }: NoticeInfo) => type === 1 || type === 2
