import type { MonitorChange } from '@/api/monitoring'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'

export const isUnread = ({ readState }: MonitorChange) => Number(readState) === 0

/** Tells the backend that a change was read, and marks it in its list. */
export async function markRead(list: MonitorChange[], change: MonitorChange) {
  try {
    if (!(await $api.readChange({ id: change.id }))) return
    const index = list.findIndex(({ id }) => id === change.id)
    if (index >= 0) list[index] = { ...change, readState: 1 }
  } catch (error) {
    // It stays unread, and the next tap tries again.
    logFailure('监控动态没有标为已读', error)
  }
}
