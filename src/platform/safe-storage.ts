import { appWindow } from './app-window'

type Area = 'localStorage' | 'sessionStorage'

type Shelf = Partial<Record<Area, Map<string, string>>>

/** Pages of the site inside the app find here what the app could not store, and the other way round. */
const shelf = () => ((appWindow() as { unstored?: Shelf }).unstored ??= {})

/** A storage of the browser that never fails: a value that it has no room for is kept until the app ends. */
export function safeStorage(area: Area) {
  const unstored = () => (shelf()[area] ??= new Map())
  const stored = () => window[area]

  return {
    get: (key: string) => unstored().get(key) ?? stored().getItem(key) ?? undefined,
    set(key: string, value: string) {
      try {
        stored().setItem(key, value)
        unstored().delete(key)
      } catch (error) {
        if (!unstored().size) console.error(`No room in ${area}`, error)
        unstored().set(key, value)
        // What stands there is out of date.
        stored().removeItem(key)
      }
    },
    remove(key: string) {
      unstored().delete(key)
      stored().removeItem(key)
    },
    entries: () => [...Object.entries<string>(stored()), ...unstored()],
  }
}
