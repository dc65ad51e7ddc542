import { reactive, ref, shallowRef } from 'vue'
import type { QueryHistoryRecord, RecentQuery } from '@/api/favourites'
import { underIndicator } from '@/common/loading'
import { isLogin } from '@/common/login'
import { $api } from '@/common/request'
import { ownList } from '@/common/texts'
import { latestOnly } from '@/common/timing'
import { promptUi } from '@/platform/prompt-ui'

export interface QueryHistoryRules {
  /** The kind of queries: "1" companies, "2" persons, "8" risks … */
  queryType: string
  /** 20 where it isn't named; `undefined` leaves it to the backend. */
  limit?: number
  /** Every query by itself, also several about one name. Otherwise the last one about each. */
  hasRepeats?: boolean
  /** Of its time, a query tells the month and day. */
  byDay?: boolean
  /** The backend may know what a guest has opened. */
  isForGuests?: boolean
  /** Under which name a deletion says the kind. */
  deletedBy?: 'queryType' | 'type'
  /** Texts of a deletion; one that succeeds is seen. */
  words?: { loading?: string; done?: string; failed?: string }
}

/** Month and day of a time that begins with the year. */
export const dayOf = (time?: string) => String(time ?? '').slice(5, 10)

/** Queries that are listed one by one say more. */
type Row = RecentQuery & Partial<QueryHistoryRecord>

/** The backend tells some queries twice. */
function withoutRepeats(rows: RecentQuery[]) {
  const seen = new Set<string>()
  return rows.filter(({ name, queryTime }) => {
    if (seen.has(name) && seen.has(queryTime)) return false
    seen.add(name).add(queryTime)
    return true
  })
}

/** The user's last queries of one kind, as the backend keeps them. */
export function useQueryHistory(rules: QueryHistoryRules) {
  const { queryType, hasRepeats = false, isForGuests = false, words = {} } = rules
  const { deletedBy = 'queryType', byDay = false } = rules
  const { limit } = { limit: 20, ...rules }
  const rows = shallowRef<Row[]>([])
  const isGuest = ref(!isLogin())
  const status = ref<'loading' | 'failed' | 'hidden'>('hidden')

  const request = { keywords: '', queryType, page: 1, limit }
  async function ask() {
    if (hasRepeats) {
      const reply = await $api.queryHistory(request)
      return reply && ownList(reply.data?.records, reply.data?.total)
    }
    const reply = await $api.searchRecentQueryHistory(request)
    if (!reply) return undefined
    const received = ownList(reply.data)
    if (!byDay) return withoutRepeats(received)
    return withoutRepeats(received.map((row) => ({ ...row, queryTime: dayOf(row.queryTime) })))
  }

  const beginAsking = latestOnly()

  async function load() {
    const isLatest = beginAsking()
    isGuest.value = !isLogin()
    if (isGuest.value) rows.value = []
    status.value = isGuest.value || rows.value.length ? 'hidden' : 'loading'
    if (isGuest.value && !isForGuests) return
    try {
      const received = await ask()
      if (!isLatest()) return
      if (!received) throw new Error('The login has ended')
      rows.value = received
      status.value = 'hidden'
    } catch {
      if (isLatest() && status.value === 'loading') status.value = 'failed'
    }
  }

  /** Deletes the queries of this kind. True when they are gone. */
  async function clear() {
    if (!isLogin()) return false
    try {
      const ask = () => $api.deleteRecentQueryHistory({ [deletedBy]: queryType })
      const reply = await underIndicator(ask, words.loading ?? '')
      if (!reply) return false
      if (reply.success === false) throw new Error('The queries are still there')
      beginAsking()
      rows.value = []
      if (words.done) promptUi.toast(words.done)
      return true
    } catch {
      promptUi.toast(words.failed ?? '删除失败，请稍后再试')
      return false
    }
  }

  return reactive({ rows, status, isGuest, limit, load, clear })
}

export type QueryHistory = ReturnType<typeof useQueryHistory>
