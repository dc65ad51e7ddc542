import { log } from '@/common/log'
import { osName } from '@/platform/device-probe'
import { permissionAccess } from '@/platform/permission-access'
import { promptUi } from '@/platform/prompt-ui'

/** What a device may allow, with the Android permissions behind it, which are asked for together. */
const permissionNames = {
  camera: ['CAMERA'],
  location: ['ACCESS_FINE_LOCATION'],
  calendar: ['READ_CALENDAR', 'WRITE_CALENDAR'],
  storage: ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'],
  record: ['RECORD_AUDIO'],
  contact: ['READ_CONTACTS', 'WRITE_CONTACTS'],
  sms: ['READ_SMS', 'SEND_SMS', 'RECEIVE_SMS'],
  state: ['READ_PHONE_STATE'],
  phone: ['CALL_PHONE'],
  log: ['READ_CALL_LOG'],
}

export type PermissionKind = keyof typeof permissionNames

/** 1 granted, 0 not determined or partly granted, -1 denied. */
type PermissionState = 1 | 0 | -1

export const getAndroidPermissionList = (kind: PermissionKind) =>
  (permissionNames[kind] ?? []).map((name) => `android.permission.${name}`)

async function checkAndroidPermission(name: string) {
  const result = await permissionAccess.checkAndroid(name).catch(() => -1)
  log('权限', name, result)
  return result
}

async function batchCheckAndroidPermission(kind: PermissionKind): Promise<PermissionState> {
  const results = await Promise.all(getAndroidPermissionList(kind).map(checkAndroidPermission))
  const denied = results.filter((result) => result === -1).length
  if (denied === results.length) return -1
  return denied ? 0 : 1
}

const iosGranted = 3
const iosDenied = 2

/** iOS is only asked for the camera and the photo library. */
async function checkIosPermission(kind: PermissionKind): Promise<PermissionState> {
  const status = kind === 'camera' || kind === 'storage' ? await permissionAccess.iosStatus(kind) : 0
  if (status === iosGranted) return 1
  return status === iosDenied ? -1 : 0
}

export const checkPermission = (kind: PermissionKind) =>
  osName() === 'ios' ? checkIosPermission(kind) : batchCheckAndroidPermission(kind)

/** False when a permission of the kind is denied for good. */
export async function requestPermissions(kind: PermissionKind) {
  const { deniedForGood } = await permissionAccess.requestAndroid(getAndroidPermissionList(kind))
  return deniedForGood.length === 0
}

export const evokePermissionSetting = (kind?: 'camera' | 'storage') => permissionAccess.openSettings(kind)

/** Tells a user who refused the camera what needs it, and shows the way to the settings. */
export async function offerCameraSettings(purpose: string) {
  const { confirm } = await promptUi.modal({
    title: '未获取访问相机的授权',
    content: `${purpose}需要获取您的“相机权限”，请去设置中心开启“相机权限”，允许澜汐访问您的相机`,
    confirmText: '设置',
  })
  if (confirm) evokePermissionSetting()
}
