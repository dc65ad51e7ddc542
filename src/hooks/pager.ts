import { onScopeDispose, ref, shallowReactive } from 'vue'
import { isOffline } from '@/common/failure'
import type { ListStatus } from '@/common/load-status'
import { logFailure } from '@/common/log'
import { knownToUser, RequestError } from '@/common/request'
import { push } from './auth'
import { showQueryFailure } from './entity'

/** What a page brought. */
export interface Taken {
  received: number
  /** Whether the user is offered another page. */
  hasMore: boolean
  /** Nothing follows for certain; said by a page without more, unless this says otherwise. */
  isOver?: boolean
}

interface PagerRules<Reply> {
  fetch: (page: number) => Promise<Reply | undefined>
  /** Keeps the rows of a reply that is still wanted. */
  take: (reply: Reply, page: number) => Taken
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
export function usePager<Reply>({ fetch, take, onFailure = showReason }: PagerRules<Reply>) {
  const status = ref<ListStatus>('ftp')
  let loaded = 0
  let isLoading = false
  let isOver = false
  /** Counts the lists; a reply belongs to the one that asked. */
  let run = 0
  onScopeDispose(() => run++)

  async function loadNext() {
    if (isLoading || isOver) return
    const asked = run
    const page = loaded + 1
    isLoading = true
    status.value = loaded ? 'loading' : 'ftp'
    try {
      const reply = await fetch(page)
      if (asked !== run) return
      if (!reply) {
        // The login ended meanwhile. The list goes on after the next one.
        push(() => asked === run && loadNext())
        throw knownToUser
      }
      const taken = take(reply, page)
      const hasMore = taken.hasMore && taken.received > 0
      if (taken.received) loaded = page
      status.value = !loaded ? 'empty' : hasMore ? 'more' : 'noMore'
      isOver = !taken.received || (taken.isOver ?? !hasMore)
    } catch (error) {
      if (asked !== run) return
      logFailure('列表没有加载', error)
      status.value = loaded ? 'failed' : 'ftpFailed'
      onFailure(error)
    }
    isLoading = false
  }

  /** Forgets the list, and the reply that is still on its way. */
  function reset() {
    run++
    loaded = 0
    isLoading = false
    isOver = false
    status.value = 'ftp'
  }

  /** Begins a new list. */
  function restart() {
    reset()
    return loadNext()
  }

  return { status, loadNext, reset, restart }
}

export interface RowPage<Row> {
  rows: Row[]
  total?: number
}

interface RowRules<Row> {
  fetch: (page: number) => Promise<RowPage<Row> | undefined>
  size?: number
  /** The list ends once it holds this many rows. */
  limit?: number
}

/** A pager that holds the rows, page by page, so that a list only draws what is new. */
export function useRowPager<Row>({ fetch, size = 10, limit = 1000 }: RowRules<Row>) {
  const pages = shallowReactive<Row[][]>([])
  const pager = usePager<RowPage<Row>>({
    fetch,
    take({ rows, total }) {
      if (rows.length) pages.push(rows)
      const held = pages.reduce((count, page) => count + page.length, 0)
      const isFull = rows.length >= size
      return { received: rows.length, hasMore: (total ? held < total : isFull) && held < limit }
    },
  })
  function reset() {
    pages.length = 0
    pager.reset()
  }
  function restart() {
    reset()
    return pager.loadNext()
  }
  return { ...pager, pages, reset, restart }
}
