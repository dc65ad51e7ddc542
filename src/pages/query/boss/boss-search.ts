import { computed, onScopeDispose, reactive, ref } from 'vue'
import { $api } from '@/common/request'
import { plusStatistic } from '@/common/statistics'
import { givenList } from '@/common/texts'
import { debounce } from '@/common/timing'
import { useRowPager } from '@/hooks/pager'

const pageSize = 10
const shortestText = 2
const typingPause = 500

const lengthOf = (text: string) => text.replace(/\s/g, '').length

/** A choice in a picker: the node as it was named there. */
export interface Choice {
  name: string
  code: string
}

/** The search for persons by name, region and industry. Each keyword that is searched is told to the page. */
export function useBossSearch(onKeyword: (keyword: string) => void) {
  const searchValue = ref('')
  const region = ref<Choice>()
  const industry = ref<Choice>()
  const totalCount = ref(0)
  const fuzzyId = ref('')
  /** What the list shows, while the user may be typing something else already. */
  let query = { perName: '', regionId: '', nicId: '' }

  const pager = useRowPager({
    size: pageSize,
    fetch: (pageNo) => $api.personMohuSearch({ type: 'search', ...query, pageNo, range: pageSize }),
    read({ data }) {
      totalCount.value = Number(data?.count) || 0
      fuzzyId.value = data?.fuzzyId || fuzzyId.value
      return { rows: givenList(data?.list, data?.count), total: totalCount.value }
    },
  })

  function clear() {
    later.cancel()
    pager.reset()
    totalCount.value = 0
  }

  /** Replies to what was searched before are dropped. */
  function search() {
    clear()
    query = {
      perName: searchValue.value,
      regionId: region.value?.code ?? '',
      nicId: industry.value?.code ?? '',
    }
    return pager.loadNext()
  }

  function confirm() {
    if (lengthOf(searchValue.value) < shortestText) return
    plusStatistic('personnel_search', { function_name: '查老板' })
    onKeyword(searchValue.value.trim().replace(/\s+/g, ' '))
    void search()
  }
  const later = debounce(confirm, typingPause)
  onScopeDispose(later.cancel)

  return reactive({
    searchValue,
    region,
    industry,
    pages: pager.pages,
    rows: pager.rows,
    totalCount,
    fuzzyId,
    status: pager.status,
    /** Whether the text is long enough for results. */
    isSearch: computed(() => lengthOf(searchValue.value) >= shortestText),
    loadNext: pager.loadNext,
    search,
    /** Searches once the user pauses. Without a text the filters are open again. */
    input(text: string) {
      searchValue.value = text
      if (lengthOf(text) >= shortestText) {
        later()
        return
      }
      clear()
      region.value = undefined
      industry.value = undefined
    },
    confirm,
  })
}
