import { ref, shallowRef } from 'vue'
import type { BossCard } from '@/api/persons'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { givenList } from '@/common/texts'
import { oneAtATime } from '@/common/timing'
import { localStore } from '@/platform/local-store'

const listKey = 'PROPOSAL_LIST'
const timeKey = 'SET_PROPOSAL_TIMEER'

const endOfToday = () => new Date().setHours(23, 59, 59, 999)

/** The recommended persons. They stay the same for a day. */
export function useRecommendedBosses() {
  const proposalList = shallowRef<BossCard[]>([])
  const status = ref<'ftp' | 'ftpFailed' | 'onlyScroll'>('ftp')

  const fetch = oneAtATime(async () => {
    proposalList.value = []
    status.value = 'ftp'
    try {
      const reply = await $api.personRecommend({})
      if (reply) {
        proposalList.value = givenList(reply.data ?? undefined)
        localStore.set(timeKey, endOfToday())
        localStore.set(listKey, proposalList.value)
      }
      status.value = reply ? 'onlyScroll' : 'ftpFailed'
    } catch (error) {
      logFailure('推荐老板', error)
      status.value = 'ftpFailed'
    }
  })

  function load() {
    const stored = localStore.get<BossCard[]>(listKey)
    if (Number(localStore.get(timeKey)) < Date.now() || !stored || !stored.length) return fetch()
    proposalList.value = stored
    status.value = 'onlyScroll'
    return undefined
  }

  return { proposalList, status, load, fetch }
}
