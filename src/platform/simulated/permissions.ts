import type { PermissionStatus } from '../permission-access'
import { phoneMemory } from '../phone-memory'

/** The permissions that the app uses, by the part that their names share: the phone grants them together. */
export const permissionGroups = [
  { part: 'CAMERA', name: '相机', question: '拍摄照片和录制视频' },
  { part: 'EXTERNAL_STORAGE', name: '照片', question: '访问您设备上的照片和媒体内容' },
]

export const groupOf = (permission: string) => permissionGroups.find(({ part }) => permission.includes(part))
const keyOf = (permission: string) => groupOf(permission)?.part ?? permission

function decisions(): Record<string, PermissionStatus> {
  try {
    return JSON.parse(phoneMemory.get('permissions')) as Record<string, PermissionStatus>
  } catch {
    return {}
  }
}

export const permissionStatus = (permission: string) => decisions()[keyOf(permission)] ?? 'undetermined'

export const decide = (permission: string, status: PermissionStatus) =>
  phoneMemory.set('permissions', JSON.stringify({ ...decisions(), [keyOf(permission)]: status }))
