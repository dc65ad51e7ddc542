import { appRuntime, setShortcuts, type Shortcut } from '@/platform/app-runtime'
import { osName } from '@/platform/device-probe'

/**
 * Puts these shortcuts, and no others, under the app's icon. Only Android's launchers have them. An empty
 * `shortLabel` stands for the title.
 */
export const createShortcuts = (items: Shortcut[]) =>
  osName() === 'android' &&
  setShortcuts(items.map((item) => ({ ...item, shortLabel: item.shortLabel || item.title })))

export const removeShortcuts = () => createShortcuts([])

/** The type of the shortcut that started the app, if one did. */
export function getShortcutType() {
  try {
    const { type } = JSON.parse(appRuntime.launchArguments()) as { type?: string }
    return (osName() === 'android' && type) || undefined
  } catch {
    return undefined
  }
}
