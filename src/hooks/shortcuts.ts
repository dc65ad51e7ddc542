import { setShortcuts, type Shortcut } from '@/platform/app-runtime'
import { osName } from '@/platform/device-probe'

/**
 * Puts these shortcuts, and no others, under the app's icon. Only Android's launchers have them. An empty
 * `shortLabel` stands for the title.
 */
export const createShortcuts = (items: Shortcut[]) =>
  osName() === 'android' &&
  setShortcuts(items.map((item) => ({ ...item, shortLabel: item.shortLabel || item.title })))
