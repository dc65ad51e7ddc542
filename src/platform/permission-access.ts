import { osName } from './device-probe'
import { promptUi } from './prompt-ui'
import { isSample } from './sample-mode'

export type PermissionStatus = 'granted' | 'undetermined' | 'denied'

const cameraPermission = 'android.permission.CAMERA'
const albumPermission = 'android.permission.WRITE_EXTERNAL_STORAGE'

/** What a browser asks for itself. Its file dialogs need no permission, and the rest of a phone is out of reach. */
const browserNames: Record<string, string> = {
  [cameraPermission]: 'camera',
  'android.permission.RECORD_AUDIO': 'microphone',
  'android.permission.ACCESS_FINE_LOCATION': 'geolocation',
}

/** Some browsers don't store that the user has allowed the camera. */
let hasAllowedCamera = false

async function browserStatus(permission: string): Promise<PermissionStatus> {
  if (permission.endsWith('_EXTERNAL_STORAGE')) return 'granted'
  const name = browserNames[permission]
  if (!name) return 'denied'
  const undecided = permission === cameraPermission && hasAllowedCamera ? 'granted' : 'undetermined'
  try {
    const { state } = await navigator.permissions.query({ name: name as PermissionName })
    return state === 'prompt' ? undecided : state
  } catch {
    return undecided
  }
}

/** Opens the camera for a moment: only that makes a browser ask. */
async function askForCamera() {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true })
    for (const track of stream.getTracks()) track.stop()
    hasAllowedCamera = true
  } catch {
    hasAllowedCamera = false
  }
}

const simulated = () => import('./simulated/phone')

const statusOf = async (permission: string) =>
  isSample ? (await simulated()).permissionStatus(permission) : browserStatus(permission)

async function ask(permissions: string[]) {
  if (isSample) await (await simulated()).askPermissions(permissions)
  else if (permissions.includes(cameraPermission)) await askForCamera()
}

const iosCodes: Record<PermissionStatus, number> = { undetermined: 0, denied: 2, granted: 3 }

export const permissionAccess = {
  /** 0 for a granted Android permission, -1 for any other. */
  checkAndroid: async (permission: string) => ((await statusOf(permission)) === 'granted' ? 0 : -1),

  /** Asks for Android permissions. What the user denied for good is not asked for again. */
  async requestAndroid(permissions: string[]) {
    await ask(permissions)
    const statuses = await Promise.all(permissions.map(statusOf))
    const having = (status: PermissionStatus) => permissions.filter((_, index) => statuses[index] === status)
    return { granted: having('granted'), denied: having('undetermined'), deniedForGood: having('denied') }
  },

  /** The authorisation status of iOS: 0 not determined, 2 denied, 3 authorised. */
  iosStatus: async (kind: 'camera' | 'storage') => iosCodes[await permissionAccess.status(kind)],

  status: (kind: 'camera' | 'storage') => statusOf(kind === 'camera' ? cameraPermission : albumPermission),

  /** The system itself asks when an undecided permission is used first. */
  async use(kind: 'camera' | 'storage') {
    if ((await permissionAccess.status(kind)) === 'undetermined')
      await ask([kind === 'camera' ? cameraPermission : albumPermission])
    return (await permissionAccess.status(kind)) === 'granted'
  },

  /** The app's own page in the system settings, opened for the sake of one permission or of any. */
  async openSettings(kind?: 'camera' | 'storage') {
    if (isSample) {
      await (await simulated()).openSettings()
      return
    }
    // A browser's settings list only what it was asked for.
    const isUndecided = kind && (await permissionAccess.status(kind)) === 'undetermined'
    if (isUndecided && (await permissionAccess.use(kind))) return
    promptUi.toast(
      osName() === 'ios' ? '请在系统设置的浏览器一项中管理权限' : '请在浏览器的网站设置中管理权限',
    )
  },
}
