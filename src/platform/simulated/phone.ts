import { restart, setForeground } from '../app-runtime'
import { osName, type OsName } from '../device-probe'
import { localStore } from '../local-store'
import { askOver } from '../overlay'
import type { PermissionStatus } from '../permission-access'
import { phoneMemory } from '../phone-memory'
import { decide, groupOf, permissionStatus } from './permissions'
import PhoneSettings from './phone-settings.vue'
import Question from './question.vue'

export { permissionStatus } from './permissions'

export async function askPermissions(permissions: string[]) {
  const open = permissions.filter((permission) => permissionStatus(permission) === 'undetermined')
  if (!open.length) return
  const forGood = { text: osName() === 'ios' ? '不允许' : '拒绝且不再询问', answer: 'denied' }
  const answer = await askOver<PermissionStatus>(Question, {
    from: '系统权限',
    text: `允许“澜汐”${groupOf(open[0]!)?.question ?? '使用此权限'}吗？`,
    choices: [
      { text: '允许', answer: 'granted' },
      ...(osName() === 'ios' ? [] : [{ text: '拒绝', answer: 'undetermined' }]),
      forGood,
    ],
  })
  if (answer) for (const permission of open) decide(permission, answer)
}

/** The settings are an app of their own: the page below hides and shows again. */
export async function openSettings() {
  setForeground(false)
  const os = await askOver<OsName>(PhoneSettings)
  if (os) {
    // Another phone knows nothing of this one's app.
    localStore.clear()
    phoneMemory.set('os', os)
    restart()
    return
  }
  setForeground(true)
}
