import { appRuntime, setShortcuts, type Shortcut } from '@/platform/app-runtime'
import { osName } from '@/platform/device-probe'

/** An empty `shortLabel` stands for the title. */
export type ShortcutItem = Shortcut

const isAndroid = () => osName() === 'android'

/** Puts these shortcuts, and no others, under the app's icon. Only Android's launchers have them. */
export const createShortcuts = (items: ShortcutItem[]) =>
  isAndroid() && setShortcuts(items.map((item) => ({ ...item, shortLabel: item.shortLabel || item.title })))

export const removeShortcuts = () => isAndroid() && setShortcuts([])

/** The shortcut that started the app, if it was one. */
export function getShortcutType() {
  try {
    const { type } = JSON.parse(appRuntime.launchArguments()) as { type?: string }
    return (isAndroid() && type) || undefined
  } catch {
    return undefined
  }
}
