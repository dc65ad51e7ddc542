import { appendQueryStr } from '@/hooks/util'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import { privacyCentre } from '@/platform/privacy-terms'

/** What the privacy centre shows. */
type PrivacyPageType =
  | 'list'
  | 'info'
  | 'identity'
  | 'using'
  | 'devices'
  | 'manage'
  | 'accountSetting'
  | 'export'
  | 'userinfo'
  | 'bindinfo'
  | 'sharing'
  | 'policy'
  | 'protocol'
  | 'child_protection'

export const navToPrivacy = (type: PrivacyPageType, query: Record<string, string> = {}) =>
  pageStack.push(appendQueryStr(privacyCentre, { type, ...query }))

/** A row of a menu. It opens a page of the privacy centre or of the app, or does something else. */
export interface SettingsOption {
  name: string
  /** Only for signed-in users. */
  auth?: boolean
  type?: PrivacyPageType
  route?: PageUrl
  action?: () => void
}

/** The groups with the rows that a user or guest may see. */
export const formatOptions = (groups: SettingsOption[][], isLogin: boolean) =>
  groups.map((group) => group.filter(({ auth }) => isLogin || !auth)).filter((group) => group.length)
