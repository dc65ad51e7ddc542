import { ref, watch } from 'vue'
import type { MonitorChangeReply } from '@/api/monitoring'
import { globalData } from '@/common/global-data'
import { hideLoading, showLoading } from '@/common/loading'
import { logFailure } from '@/common/log'
import { isLogin, loginMark } from '@/common/login'
import { $api } from '@/common/request'
import { buttonStatEvent } from '@/common/statistics'
import { withAuth } from '@/hooks/auth'
import { onPageShow } from '@/platform/page-lifecycle'
import { promptUi } from '@/platform/prompt-ui'

const countTap = (button: string) => buttonStatEvent('companyhome_click', button)

const confirmRemoval = async (content: string) => {
  const buttons = { confirmText: '确定取消', cancelText: '我再想想' }
  return (await promptUi.modal({ content, ...buttons })).confirm
}

const doneCodes = [1, 2]
const fullCodes = [-10, -11]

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
    const reply = await $api.checkMonitor({ name: entName(), keyType: 'ent' })
    monitor.value = Number(reply?.data?.state) === 1 ? reply.data : undefined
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
    withAuth(
      async () => {
        await loading
        if (!isMarked()) await add()
      },
      true,
      true,
    )

  const addCollect = adding(() => Boolean(collect.value), chooseGroup)

  async function removeCollect({ id, group_id: groupId }: { id: string; group_id: string }) {
    if (!(await confirmRemoval(`是否取消对[${entName()}]的收藏`))) return
    try {
      if (!(await $api.cancelCollect({ id, groupId, name: entName() }))) return
      collect.value = undefined
      promptUi.toast('取消成功')
    } catch {
      promptUi.toast('取消失败，请重试')
    }
  }

  /** Sends a change of the monitors and tells what became of it. */
  async function changeMonitor(
    send: () => Promise<{ data: MonitorChangeReply }>,
    done: string,
    failed: string,
  ) {
    showLoading({ title: '提交中' })
    const reply = await send().catch(() => ({ data: undefined }))
    hideLoading(0)
    if (!reply) return
    const code = Number(reply.data?.code)
    if (!monitor.value && fullCodes.includes(code))
      void promptUi.modal({ content: '监控企业达到上限', showCancel: false })
    else if (!doneCodes.includes(code)) promptUi.toast(failed)
    else {
      promptUi.toast(`${done}\n当前已监控${reply.data?.monitorSummary?.totalCount ?? 0}个对象。`)
      globalData.page.refreshMonitorType = 'ent'
      await loadMonitor()
    }
  }

  const addMonitor = adding(
    () => Boolean(monitor.value),
    async () => {
      const { confirm } = await promptUi.modal({ content: `是否将 [${entName()}] 加入监控列表？` })
      const send = () => $api.addMonitorNew({ entityName: entName(), keyType: 'ent' })
      if (confirm) await changeMonitor(send, '您已成功添加监控！', '添加失败，请稍后再试')
    },
  )

  async function removeMonitor(ids = '') {
    if (!(await confirmRemoval(`是否取消对 [${entName()}] 的监控并不再接受相关监控动态？`))) return
    await changeMonitor(() => $api.delMonitorNew({ ids }), '您已成功取消监控！', '取消监控失败，请稍后再试')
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
      return monitor.value ? removeMonitor(monitor.value.idMonitor) : addMonitor()
    },
  }
}
