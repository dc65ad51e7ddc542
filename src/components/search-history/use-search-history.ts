import { reactive, ref, toRef } from 'vue'
import { useQueryHistory, type QueryHistoryRules } from './query-history'
import { keywordList, type KeywordRules } from './recent-keywords'

/** What the user searched for, and what was opened from the results. */
export function useSearchHistory(rules: KeywordRules & QueryHistoryRules) {
  const list = keywordList(rules)
  // The limit is that of the keywords.
  const opened = useQueryHistory({ ...rules, limit: undefined })
  const keywords = ref(list.read())

  function change(next: string[]) {
    keywords.value = next
    list.write(next)
  }

  return reactive({
    keywords,
    opened: toRef(opened, 'rows'),
    status: toRef(opened, 'status'),
    load() {
      keywords.value = list.read()
      return opened.load()
    },
    addKeyword: (keyword: string) => change(list.withKeyword(keywords.value, keyword)),
    clearKeywords: () => change([]),
    clearOpened: opened.clear,
  })
}

export type SearchHistory = ReturnType<typeof useSearchHistory>
