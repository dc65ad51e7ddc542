import { computed, reactive, ref, shallowReactive } from 'vue'
import { isOffline } from '@/common/failure'
import type { PagerStatus } from '@/common/load-status'
import { logFailure } from '@/common/log'
import { knownToUser, RequestError } from '@/common/request'
import { givenCount, type Count } from '@/common/texts'
import { latestOnly } from '@/common/timing'
import { push } from './auth'
import { showQueryFailure } from './entity'

/** What a page brought, and how far the list has come with it. */
export interface Taken {
  received: number
  /** Rows of all pages so far. */
  held: number
  /** All rows there are, where somebody counts them. */
  total?: Count
  /** The backend says itself whether more follow. */
  hasMore?: boolean
}

interface PagerRules<Reply> {
  fetch: (page: number) => Promise<Reply | undefined>
  /** Keeps the rows of a reply that is still wanted. */
  take: (reply: Reply, page: number) => Taken
  /** Where nobody counts the rows, a page with fewer is the last one. */
  size?: number
  onFailure?: (error: unknown) => void
}

/** The list itself says that it failed, and to look at the network. */
export function showReason(error: unknown) {
  if (error instanceof RequestError && !isOffline(error)) showQueryFailure(error)
}

/**
 * Loads a list page by page: one page at a time, late replies of an older list dropped. A page that fails
 * leaves the rows and is asked for again by the next call.
 */
export function usePager<Reply>({ fetch, take, size = 10, onFailure = showReason }: PagerRules<Reply>) {
  const status = ref<PagerStatus>('ftp')
  let loaded = 0
  let isLoading = false
  const begin = latestOnly()
  /** Whether the list is still the one that a reply belongs to. */
  let isLatest = begin()

  /** Backends count and list at different times: only a page without rows is certain to be the end. */
  function statusAfter({ received, held, hasMore, ...counted }: Taken): PagerStatus {
    const total = givenCount(counted.total)
    if (!held && total) throw new Error('Counted rows are missing')
    if (!held) return 'empty'
    const follows = hasMore ?? (total ? held < total : received >= size)
    return received && follows ? 'more' : 'noMore'
  }

  async function loadNext() {
    if (isLoading || ['empty', 'noMore'].includes(status.value)) return
    const isWanted = isLatest
    isLoading = true
    status.value = loaded ? 'loading' : 'ftp'
    try {
      const reply = await fetch(loaded + 1)
      if (!isWanted()) return
      if (!reply) {
        // The login ended meanwhile. The list goes on after the next one.
        push(() => isWanted() && loadNext())
        throw knownToUser
      }
      status.value = statusAfter(take(reply, loaded + 1))
      loaded++
    } catch (error) {
      if (!isWanted()) return
      logFailure('列表没有加载', error)
      status.value = loaded ? 'failed' : 'ftpFailed'
      onFailure(error)
    }
    isLoading = false
  }

  /** Forgets the list, and the reply that is still on its way. */
  function reset() {
    isLatest = begin()
    loaded = 0
    isLoading = false
    status.value = 'ftp'
  }

  /** Begins a new list. */
  function restart() {
    reset()
    return loadNext()
  }

  return { status, loadNext, reset, restart }
}

/** The rows of a page, with what its reply says of the others. */
export interface RowPage<Row> extends Pick<Taken, 'total' | 'hasMore'> {
  rows: Row[]
}

interface RowRules<Reply, Row> extends Omit<PagerRules<Reply>, 'take'> {
  /** Called for replies that are still wanted. */
  read: (reply: Reply, page: number) => RowPage<Row>
  /** The list ends once it holds this many rows. */
  limit?: number
  /** Tells the rows apart where new ones come in above: the next page then brings some a second time. */
  idOf?: (row: Row) => unknown
  /** Something can be done with a row that changes it. */
  canChange?: boolean
}

/** A pager that holds the rows, page by page, so that a list only draws what is new. */
export function useRowPager<Reply, Row>({
  read,
  limit = Infinity,
  idOf,
  canChange,
  ...rules
}: RowRules<Reply, Row>) {
  const pages = shallowReactive<Row[][]>([])
  const rows = computed(() => pages.flat())
  /** So many known rows have come since the last new one. */
  let repeated = 0
  const pager = usePager<Reply>({
    ...rules,
    take(reply, page) {
      const { rows: received, total, hasMore } = read(reply, page)
      const known = new Set(idOf && rows.value.map(idOf))
      const added = idOf ? received.filter((row) => !known.has(idOf(row))) : received
      if (added.length) pages.push(canChange ? (reactive(added) as Row[]) : added)
      repeated = added.length ? 0 : repeated + received.length
      const held = rows.value.length
      // A backend that sends some a third time has nothing else.
      return { received: received.length, held, total, hasMore: held < limit && repeated <= held && hasMore }
    },
  })
  async function loadNext() {
    await pager.loadNext()
    // A list that didn't get longer is still at its end, and nobody hears of that a second time.
    while (repeated && pager.status.value === 'more') await pager.loadNext()
  }
  function reset() {
    pages.length = 0
    pager.reset()
  }
  function restart() {
    reset()
    return pager.loadNext()
  }
  return { ...pager, pages, rows, loadNext, reset, restart }
}
