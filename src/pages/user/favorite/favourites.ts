import { reactive, ref } from 'vue'
import type { Favourite } from '@/api/favourites'
import { underIndicator } from '@/common/loading'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { ownList } from '@/common/texts'
import { oneAtATime } from '@/common/timing'
import { unAuth } from '@/hooks/auth'
import { openCompany } from '@/hooks/entity'
import { removeFavourite } from '@/hooks/favourites'
import { useLoaded } from '@/hooks/loaded'
import { addMonitor, monitorOf, removeMonitor } from '@/hooks/monitors'

const monitored = 1
const notMonitored = 0

export const isMonitored = ({ monitorState }: Favourite) => Number(monitorState) === monitored

/** Whether the backend says anything about the monitoring of a company. */
export const knowsMonitor = ({ monitorState }: Favourite) =>
  [monitored, notMonitored].includes(Number(monitorState ?? NaN))

/** The user's groups in the backend's order. */
export const useGroups = () =>
  useLoaded(async () => {
    const reply = await $api.getGroupNames()
    return reply && ownList(reply.data)
  })

/** The favourites of a group, or of all groups, and what can be done with them. */
export function useFavourites() {
  const rows = ref<Favourite[]>()
  const groupNum = ref(0)
  const hasFailed = ref(false)

  const load = oneAtATime(async (groupName: string | null, count?: number) => {
    hasFailed.value = false
    try {
      const reply = await underIndicator(() => $api.getCollects({ groupName }), '查询中...')
      if (reply) {
        rows.value = ownList(reply.data?.collects, count)
        groupNum.value = reply.data?.groupNum ?? 0
      }
    } catch (error) {
      logFailure('收藏没有加载', error)
    }
    // What was there before stays.
    hasFailed.value = !rows.value
  })

  async function checkMonitor(row: Favourite) {
    try {
      const monitor = await monitorOf(row.name)
      Object.assign(row, {
        monitorState: monitor ? monitored : notMonitored,
        idMonitor: monitor?.idMonitor,
      })
    } catch (error) {
      logFailure('监控状态没有更新', error)
    }
  }

  /** Follows the company, or stops. */
  const changeMonitor = oneAtATime(async (row: Favourite) => {
    // The login may have ended in another tab.
    if (!isMonitored(row) && unAuth()) return
    const isDone = isMonitored(row)
      ? await removeMonitor(row.name, row.idMonitor ?? '')
      : await addMonitor(row.name)
    if (isDone) await checkMonitor(row)
  })

  const remove = oneAtATime(async (row: Favourite) => {
    if (await removeFavourite(row)) rows.value = rows.value?.filter(({ id }) => id !== row.id)
  })

  return reactive({
    rows,
    groupNum,
    hasFailed,
    load,
    changeMonitor,
    remove,
    open: ({ name }: Favourite) => openCompany({ name }, { call: 'searchCompanyCreate' }),
  })
}

export type Favourites = ReturnType<typeof useFavourites>
