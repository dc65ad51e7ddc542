import { ref, watch } from 'vue'
import { logFailure } from '@/common/log'
import { isLogin, loginMark } from '@/common/login'
import { $api } from '@/common/request'
import { buttonStatEvent } from '@/common/statistics'
import { guarded } from '@/hooks/auth'
import { removeFavourite } from '@/hooks/favourites'
import { addMonitor, monitorOf, removeMonitor } from '@/hooks/monitors'
import { onPageShow } from '@/platform/page-lifecycle'

const countTap = (button: string) => buttonStatEvent('companyhome_click', button)

/** The bar says of a change only whether it was made. */
const telling = { isBrief: true }

/** What a user has marked a company as: a favourite, and monitored. Guests have no marks. */
export function useMarks(entName: () => string, chooseGroup: () => unknown) {
  const collect = ref<{ id: string; group_id: string }>()
  const monitor = ref<{ state: number; idMonitor?: string }>()

  /** A mark that does not load stays as it was. */
  const loader = (ask: () => Promise<void>) => () => ask().catch((error) => logFailure('收藏和监控', error))
  const loadCollect = loader(async () => {
    const reply = await $api.concern({ name: entName() })
    collect.value = reply?.data?.id ? reply.data : undefined
  })
  const loadMonitor = loader(async () => {
    monitor.value = await monitorOf(entName())
  })

  let loadedFor = ''
  let loading: Promise<unknown> | undefined
  function load() {
    loadedFor = loginMark()
    collect.value = monitor.value = undefined
    if (isLogin() && entName()) loading = Promise.all([loadCollect(), loadMonitor()])
  }
  watch(entName, load, { immediate: true })
  onPageShow(() => loginMark() !== loadedFor && load())

  /** A guest logs in first, and may turn out to have set the mark long ago. */
  const adding = (isMarked: () => boolean, add: () => unknown) =>
    guarded(async () => {
      await loading
      if (!isMarked()) await add()
    })

  const addCollect = adding(() => Boolean(collect.value), chooseGroup)

  async function removeCollect({ id, group_id: groupId }: { id: string; group_id: string }) {
    if (await removeFavourite({ id, groupId, name: entName() })) collect.value = undefined
  }

  const follow = adding(
    () => Boolean(monitor.value),
    async () => (await addMonitor(entName(), telling)) && loadMonitor(),
  )
  const unfollow = async (id = '') => (await removeMonitor(entName(), id, telling)) && loadMonitor()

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
      return monitor.value ? unfollow(monitor.value.idMonitor) : follow()
    },
  }
}
