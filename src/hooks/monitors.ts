import { ref } from 'vue'
import type { MonitorChangeReply } from '@/api/monitoring'
import { globalData } from '@/common/global-data'
import { underIndicator } from '@/common/loading'
import { logFailure } from '@/common/log'
import { isLogin } from '@/common/login'
import { $api } from '@/common/request'
import { promptUi } from '@/platform/prompt-ui'
import { guarded, push } from './auth'
import { whileHere } from './util'

const words = {
  add: { done: '您已成功添加监控！', failed: '添加失败' },
  renew: { done: '您已成功续期监控！', failed: '续期监控失败' },
  cancel: { done: '您已成功取消监控！', failed: '取消监控失败' },
}

const doneCodes = [1, 2]
const wrongRequest = -1
const fullCodes = [-10, -11]

interface Telling {
  /** Success stands in a dialog instead of a toast. What follows waits until the user has closed it. */
  inDialog?: boolean
  /** What the monitoring page loads anew when it is shown next. */
  refresh?: 'ent' | 'per' | ''
  /** A request that the backend finds wrong reads like any other failure. */
  isBrief?: boolean
}

function doneText(done: string, { monitorSummary }: MonitorChangeReply, inDialog: boolean) {
  const { totalCount, monitorCouponCount } = monitorSummary ?? {}
  const left = inDialog && monitorCouponCount != null ? `，还可免费监控${monitorCouponCount}个对象` : ''
  return `${done}\n当前已监控${totalCount ?? 0}个对象${left}。`
}

/** Sends a change of what the user monitors and tells what became of it. True when it was made. */
export async function changeMonitors(
  change: keyof typeof words,
  send: () => Promise<{ data: MonitorChangeReply } | undefined>,
  { inDialog = false, refresh = 'ent', isBrief = false }: Telling = {},
) {
  const { done, failed } = words[change]
  const reply = await underIndicator(send, '提交中').catch(() => ({ data: undefined }))
  // The login had ended, and the next one is open.
  if (!reply) return false

  const code = Number(reply.data?.code)
  if (reply.data && doneCodes.includes(code)) {
    if (refresh) globalData.page.refreshMonitorType = refresh
    const isKnownPerson = refresh === 'per' && reply.data.msg?.includes('监控对象已存在')
    const text = isKnownPerson
      ? '该高管已在您的监控列表中，请勿重复添加'
      : doneText(done, reply.data, inDialog)
    if (inDialog) await promptUi.modal({ content: text, showCancel: false })
    else promptUi.toast(text)
    return true
  }
  if (change === 'add' && fullCodes.includes(code))
    await promptUi.modal({ content: '监控企业达到上限', showCancel: false })
  else promptUi.toast(`${failed}，${code === wrongRequest && !isBrief ? '参数错误' : '请稍后再试'}`)
  return false
}

/** The monitor of a company; nothing when there is none. A failed request fails this too. */
export async function monitorOf(name: string) {
  const reply = await $api.checkMonitor({ name, keyType: 'ent' })
  return Number(reply?.data?.state) === 1 ? reply?.data : undefined
}

/** Follows a company once the user has agreed. */
export async function addMonitor(name: string, telling?: Telling) {
  const { confirm } = await promptUi.modal({ content: `是否将 [${name}] 加入监控列表？` })
  return (
    confirm && changeMonitors('add', () => $api.addMonitorNew({ entityName: name, keyType: 'ent' }), telling)
  )
}

/** Asks before something that the user has chosen once is given up. */
export const confirmRemoval = async (content: string) => {
  const buttons = { confirmText: '确定取消', cancelText: '我再想想' }
  return (await promptUi.modal({ content, ...buttons })).confirm
}

/** Stops following a company once the user has agreed. */
export const removeMonitor = async (name: string, ids: string, telling?: Telling) =>
  (await confirmRemoval(`是否取消对 [${name}] 的监控并不再接受相关监控动态？`)) &&
  changeMonitors('cancel', () => $api.delMonitorNew({ ids }), telling)

/** How a page shows whether the user monitors its company, and changes that. */
export function useMonitor(name: () => string, telling?: Telling) {
  /** Null where there is none; nothing while nobody knows. */
  const monitor = ref<Awaited<ReturnType<typeof monitorOf>> | null>()

  /** A state that does not load stays as it was. */
  async function ask() {
    try {
      monitor.value = (isLogin() && (await monitorOf(name()))) || null
    } catch (error) {
      logFailure('监控状态', error)
    }
  }
  let asking: Promise<void> | undefined
  const check = () => (asking = ask())

  /** A guest logs in first, and may turn out to monitor the company already. */
  const follow = guarded(async (): Promise<void> => {
    const isHere = whileHere()
    await asking
    if (monitor.value || !isHere()) return
    if (await addMonitor(name(), telling)) await check()
    else if (!isLogin()) push(() => isHere() && follow())
  })
  const unfollow = async (id = '') => (await removeMonitor(name(), id, telling)) && check()

  return { monitor, check, toggle: () => (monitor.value ? unfollow(monitor.value.idMonitor) : follow()) }
}
