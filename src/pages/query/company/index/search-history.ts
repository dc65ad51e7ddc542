import { reactive, ref, shallowRef } from 'vue'
import type { RecentQuery } from '@/api/favourites'
import { hideLoading, showLoading } from '@/common/loading'
import { isLogin } from '@/common/login'
import { $api } from '@/common/request'
import { promptUi } from '@/platform/prompt-ui'
import { readKeywords, storeKeywords, withKeyword } from './recent-keywords'

const companies = { queryType: '1' }

/** The backend tells some queries twice. */
function withoutRepeats(rows: RecentQuery[]) {
  const seen = new Set<string>()
  return rows.filter(({ name, queryTime }) => {
    const mark = `${queryTime} ${name}`
    return !seen.has(mark) && seen.add(mark)
  })
}

/** What the user searched for and which companies were opened. */
export function useSearchHistory() {
  const keywords = ref<string[]>([])
  const entNames = shallowRef<RecentQuery[]>([])
  const status = ref<'loading' | 'failed' | 'hidden'>('hidden')

  async function loadHistory() {
    keywords.value = readKeywords() ?? keywords.value
    status.value = isLogin() && !entNames.value.length ? 'loading' : 'hidden'
    try {
      const reply = await $api.searchRecentQueryHistory(companies)
      if (reply) entNames.value = withoutRepeats(reply.data ?? [])
      status.value = 'hidden'
    } catch {
      if (status.value === 'loading') status.value = 'failed'
    }
  }

  function changeKeywords(next: string[]) {
    keywords.value = next
    storeKeywords(next)
  }

  async function deleteQueryHistory() {
    if (!isLogin()) return
    showLoading({ title: '' })
    try {
      await $api.deleteRecentQueryHistory(companies)
      await loadHistory()
    } catch {
      promptUi.toast('删除失败，请稍后再试')
    } finally {
      hideLoading(0)
    }
  }

  return reactive({
    keywords,
    entNames,
    status,
    loadHistory,
    addKeyword: (keyword: string) => changeKeywords(withKeyword(keywords.value, keyword)),
    deleteKeywords: () => changeKeywords([]),
    deleteQueryHistory,
  })
}
