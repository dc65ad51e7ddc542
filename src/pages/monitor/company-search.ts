import { onScopeDispose, reactive, ref } from 'vue'
import { $api } from '@/common/request'
import { givenList } from '@/common/texts'
import { debounce } from '@/common/timing'
import { extractHtmlText } from '@/common/markup'
import { useRowPager } from '@/hooks/pager'

const shortestText = 2
const pageSize = 20

/** Finds companies to monitor while the user types. */
export function useCompanySearch() {
  const text = ref('')
  /** What the rows were searched by; empty without a search. */
  const searched = ref('')
  /** Names of the ticked rows. */
  const chosen = ref<string[]>([])

  const pager = useRowPager({
    size: pageSize,
    fetch: (page) => $api.monitorSearch({ keywords: searched.value, page: page - 1, size: pageSize }),
    read({ data }) {
      const rows = givenList(data?.ENTERPRISES, data?.TOTALCOUNT).map(({ ENTNAME, existsMonitor }) => ({
        name: extractHtmlText(ENTNAME),
        /** The name with the searched words marked. */
        markup: ENTNAME,
        isMonitored: existsMonitor,
      }))
      return { rows, total: data?.TOTALCOUNT, hasMore: String(data?.ISMORE) !== '0' }
    },
  })

  function clear() {
    later.cancel()
    pager.reset()
    searched.value = ''
    chosen.value = []
  }

  /** Searches at once, for a single character too. */
  function search() {
    clear()
    searched.value = text.value
    if (text.value) void pager.loadNext()
  }
  const later = debounce(search)
  onScopeDispose(later.cancel)

  return reactive({
    text,
    searched,
    rows: pager.rows,
    chosen,
    status: pager.status,
    loadNext: pager.loadNext,
    search,
    type(input: string) {
      text.value = input
      if (input.length < shortestText) clear()
      else later()
    },
  })
}

export const isCompanyText = (text: string) => text.length >= shortestText
