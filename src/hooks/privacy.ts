import { pageEvent } from '@/common/bus'
import { getPrivacyState } from '@/common/consent'
import { log } from '@/common/log'
import { guarded } from '@/hooks/auth'
import {
  checkPermission,
  evokePermissionSetting,
  requestPermissions,
  type PermissionKind,
} from '@/hooks/permissions'
import { osName } from '@/platform/device-probe'
import { pageStack, type OpenPage } from '@/platform/page-stack'

export { getPrivacyLocal, getPrivacyState, updatePrivacyLocal } from '@/common/consent'

/** Asks for consent: one of the two actions runs when the user has answered. */
export interface PrivacyRequest {
  success?: () => void
  /** The user declined and stays. */
  fail?: () => void
}

export interface PermissionRequest {
  permission: PermissionKind
  confirm?: () => void
  cancel?: () => void
  title?: string
  content?: string
}

const privacyEvent = pageEvent<[PrivacyRequest]>('privacy_change')
export const bindPrivacyEvent = privacyEvent.on
export const emitPrivacyEvent = privacyEvent.emit

const permissionEvent = pageEvent<[PermissionRequest]>('privacy_modal_change')
export const bindPrivacyModalEvent = permissionEvent.on

/** What the user tapped on a page before its dialog had loaded. The dialog's own question goes on with it there. */
let unheard: { request?: PrivacyRequest; page?: OpenPage } = {}

/** Runs `success` at once with consent, else after the user agreed in the page's dialog. */
export function checkPrivacyState(request?: PrivacyRequest) {
  const isGiven = getPrivacyState()
  const page = pageStack.top()
  request ??= (unheard.page === page && unheard.request) || {}
  unheard = {}
  if (isGiven) request.success?.()
  else if (!emitPrivacyEvent(request)) unheard = { request, page }
  return isGiven
}

/** The method runs after consent; without it the promise stays open. */
export function createPrivacyFunc<This, Args extends unknown[], Result>(
  method: (this: This, ...args: Args) => Result,
) {
  return function (this: This, ...args: Args) {
    return new Promise<Awaited<Result>>((resolve) => {
      checkPrivacyState({ success: () => resolve(method.apply(this, args) as Awaited<Result>) })
    })
  }
}

type Method = (...args: unknown[]) => unknown

interface GuardedMethods {
  /** Names of the methods that wait for consent, and of those that only users may run. */
  privacy?: string[]
  auth?: string[]
  [name: string]: Method | string[] | undefined
}

/** Guards several methods at once. One that is in both lists asks for consent before the login. */
export function createVtmMethods({ privacy = [], auth = [], ...methods }: GuardedMethods) {
  const guarding = methods as Record<string, Method>
  for (const name of auth) guarding[name] = guarded(guarding[name]!)
  for (const name of privacy) guarding[name] = createPrivacyFunc(guarding[name]!)
  return guarding
}

/** Explains a permission where the system wants that, then uses it. */
export async function emitPrivacyModalEvent(request: PermissionRequest) {
  const { permission, confirm, cancel } = request
  if (!permission) return
  const state = await checkPermission(permission)
  log('权限状态', permission, state)
  if (osName() === 'ios') {
    if (state === -1) evokePermissionSetting()
    else confirm?.()
    return
  }
  if (state === 1) {
    confirm?.()
    return
  }
  const isExplained = permissionEvent.emit({
    ...request,
    confirm: state === 0 ? confirm : () => void askAgain(permission, confirm, cancel),
  })
  // A page without the dialog leaves the question to the system.
  if (!isExplained) void askAgain(permission, confirm, cancel)
}

/** Whoever asked hears of a refusal only when the system refuses too: the user has just said yes. */
async function askAgain(permission: PermissionKind, confirm?: () => void, cancel?: () => void) {
  if (await requestPermissions(permission)) {
    confirm?.()
    return
  }
  cancel?.()
  evokePermissionSetting()
}
