import { ref, watch } from 'vue'
import { logFailure } from '@/common/log'
import { isLogin, loginMark } from '@/common/login'
import { $api } from '@/common/request'
import { buttonStatEvent } from '@/common/statistics'
import { guarded } from '@/hooks/auth'
import { removeFavourite } from '@/hooks/favourites'
import { useMonitor } from '@/hooks/monitors'
import { onPageShow } from '@/platform/page-lifecycle'

const countTap = (button: string) => buttonStatEvent('companyhome_click', button)

/** The bar says of a change only whether it was made. */
const telling = { isBrief: true }

/** What a user has marked a company as: a favourite, and monitored. Guests have no marks. */
export function useMarks(entName: () => string, chooseGroup: () => unknown) {
  const { monitor, check: checkMonitor, toggle: toggleMonitor } = useMonitor(entName, telling)
  const collect = ref<{ id: string; group_id: string }>()

  /** What does not load stays as it was. */
  async function loadCollect() {
    try {
      const reply = await $api.concern({ name: entName() })
      collect.value = reply?.data?.id ? reply.data : undefined
    } catch (error) {
      logFailure('收藏', error)
    }
  }

  let loadedFor = ''
  let loading: Promise<void> | undefined
  function load() {
    loadedFor = loginMark()
    collect.value = monitor.value = undefined
    if (!isLogin() || !entName()) return
    loading = loadCollect()
    void checkMonitor()
  }
  watch(entName, load, { immediate: true })
  onPageShow(() => loginMark() !== loadedFor && load())

  /** A guest logs in first, and may turn out to have chosen a group long ago. */
  const addCollect = guarded(async () => {
    await loading
    if (!collect.value) await chooseGroup()
  })

  async function removeCollect({ id, group_id: groupId }: { id: string; group_id: string }) {
    if (await removeFavourite({ id, groupId, name: entName() })) collect.value = undefined
  }

  return {
    collect,
    monitor,
    loadCollect,
    toggleCollect() {
      countTap(collect.value ? '取消收藏' : '收藏')
      return collect.value ? removeCollect(collect.value) : addCollect()
    },
    toggleMonitor() {
      countTap(monitor.value ? '取消监控' : '添加监控')
      return toggleMonitor()
    },
  }
}
