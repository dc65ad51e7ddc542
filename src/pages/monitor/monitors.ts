import { computed, reactive, ref } from 'vue'
import type { MonitorItem } from '@/api/monitoring'
import { $api } from '@/common/request'
import { ownList } from '@/common/texts'
import { oneAtATime } from '@/common/timing'
import { idCardMask, sBlank } from '@/common/util'
import { changeMonitors, confirmRemoval } from '@/hooks/monitors'
import { useRowPager } from '@/hooks/pager'
import { promptUi } from '@/platform/prompt-ui'

const expired = 2
export const isExpired = ({ monitorState }: MonitorItem) => Number(monitorState) === expired

/** An executive stands with the number of the identity card, its middle hidden. */
export const nameOf = ({ type, entityName, entityId }: MonitorItem) =>
  type === 'per' && entityId ? `${entityName}+${idCardMask(entityId)}` : entityName

/** From when to when somebody is monitored. */
export const periodOf = ({ startDate, endDate }: MonitorItem) =>
  startDate || endDate ? `${sBlank(startDate)} 至 ${sBlank(endDate)}` : '-'

const idsOf = (items: MonitorItem[]) => items.map(({ id }) => id).join(',')

const mostNamed = 3
const namesOf = (items: MonitorItem[]) =>
  items
    .slice(0, mostNamed)
    .map((item) => `【${nameOf(item)}】`)
    .join('、') + (items.length > mostNamed ? '等' : '')

/** The change is told in a dialog, and only this list shows it. */
const telling = { inDialog: true, refresh: '' } as const

export const actions = {
  async renew(items: MonitorItem[]) {
    const ids = idsOf(items.filter(isExpired))
    if (ids) return changeMonitors('renew', () => $api.renewalMonitorNew({ ids }), telling)
    await promptUi.modal({ content: '请仅选择已过期的监控对象进行续期操作。', showCancel: false })
    return false
  },
  async cancel(items: MonitorItem[]) {
    const question = `是否取消对${namesOf(items)}的监控并不再接受相关监控动态？`
    if (!(await confirmRemoval(question))) return false
    return changeMonitors('cancel', () => $api.delMonitorNew({ ids: idsOf(items) }), telling)
  },
}

export type MonitorAction = keyof typeof actions

const pageSize = 10

/** Whom the user monitors, with an edit mode that renews or ends it for several at once. */
export function useMonitors() {
  const keywords = ref('')
  /** Absent until the list was first looked at. */
  const asked = ref<string>()
  const isEditing = ref(false)
  const ticked = ref(new Set<string>())
  const action = ref<MonitorAction>()

  const pager = useRowPager({
    size: pageSize,
    fetch: (page) => $api.getMonitorList({ keywords: asked.value!, page, limit: pageSize }),
    read: ({ data }) => ({ rows: ownList(data?.records, data?.total), total: data?.total }),
  })
  const { rows } = pager
  const chosen = computed(() => rows.value.filter(({ id }) => ticked.value.has(id)))
  const isAllChosen = computed(() => chosen.value.length > 0 && chosen.value.length === rows.value.length)

  function tick(ids: Iterable<string>) {
    ticked.value = new Set(ids)
    if (!ticked.value.size) action.value = undefined
  }

  function begin() {
    asked.value = keywords.value
    tick([])
    return pager.restart()
  }

  function reset() {
    keywords.value = ''
    asked.value = undefined
    isEditing.value = false
    tick([])
    pager.reset()
  }

  /** "完成" carries out the chosen action first, and the edit mode stays until that has succeeded. */
  const finish = oneAtATime(async () => {
    if (action.value) {
      if (!(await actions[action.value](chosen.value))) return
      void begin()
    }
    isEditing.value = false
  })

  return reactive({
    keywords,
    rows,
    status: pager.status,
    isEditing,
    action,
    chosen,
    isAllChosen,
    loadNext: () => void (asked.value !== undefined && pager.loadNext()),
    begin,
    reset,
    show: () => void (asked.value === undefined && begin()),
    refresh() {
      reset()
      return begin()
    },
    edit: () => (isEditing.value ? finish() : void (isEditing.value = true)),
    toggle({ id }: MonitorItem) {
      const ids = new Set(ticked.value)
      if (!ids.delete(id)) ids.add(id)
      tick(ids)
    },
    toggleAll: () => tick(isAllChosen.value ? [] : rows.value.map(({ id }) => id)),
  })
}

export type Monitors = ReturnType<typeof useMonitors>
