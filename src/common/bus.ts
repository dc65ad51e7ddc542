import { getCurrentInstance, onBeforeUnmount } from 'vue'
import { usePage } from '@/platform/page-lifecycle'
import { pageStack, type OpenPage } from '@/platform/page-stack'

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- the name of an event says what it carries
type Listener = (...values: any[]) => void

const listeners = new Map<string, Set<Listener>>()

/** One emitter for the whole app. */
export const bus = {
  /** Listens until the calling component goes, or until the returned action is called. */
  on<Values extends unknown[]>(name: string, listener: (...values: Values) => void) {
    const set = listeners.get(name) ?? new Set()
    listeners.set(name, set.add(listener))
    const off = () => void set.delete(listener)
    if (getCurrentInstance()) onBeforeUnmount(off)
    return off
  },
  /** Answers whether anybody listened. */
  emit(name: string, ...values: unknown[]) {
    const called = [...(listeners.get(name) ?? [])]
    for (const listener of called) listener(...values)
    return called.length > 0
  },
}

/** The name under which only one open page hears an event. A tab is the first page whenever it is open. */
function pageScopedName(event: string, page: OpenPage | undefined = pageStack.top()) {
  const index = page?.entry.isTab ? 0 : page ? pageStack.pages().indexOf(page) : -1
  return `current_${index}_${(page?.route ?? '').replace(/\/+/g, '_')}_${event}`
}

/** An event between a service and the dialog that stands on the visible page. */
export const pageEvent = <Values extends unknown[]>(event: string) => ({
  on: (listener: (...values: Values) => void) =>
    bus.on(pageScopedName(event, getCurrentInstance() ? usePage() : undefined), listener),
  emit: (...values: Values) => bus.emit(pageScopedName(event), ...values),
})

/** Today's allowance of company searches is used up. */
export const emitQuerySearch = () => bus.emit('auth_search')
export const bindQuerySearchEvent = (listener: () => void) => bus.on('auth_search', listener)
