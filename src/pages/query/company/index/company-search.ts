import { onScopeDispose, reactive, ref, shallowRef } from 'vue'
import type { CompanySearchReply, SearchCondition } from '@/api/search'
import { isTooBroad, needsLogin } from '@/common/failure'
import { logFailure } from '@/common/log'
import { storedUser } from '@/common/login'
import { $api, knownToUser } from '@/common/request'
import { buttonStatEvent } from '@/common/statistics'
import { givenList } from '@/common/texts'
import { debounce, oneAtATime } from '@/common/timing'
import { toLogin } from '@/hooks/auth'
import { useRowPager } from '@/hooks/pager'
import type { FilterSelection, FilterSources } from './filters'

export const pageSize = 10
export const rowLimit = 100
export const shortestText = 2
const typingPause = 500

/** The user's choice in the filter bar as the backend reads it. */
const conditionOf = ({ region, industry, entStatus, sort_field }: FilterSelection): SearchCondition => ({
  ...region,
  ...industry,
  status: entStatus,
  sort_field,
})

/** The company search: what was typed, what was found, and how that can be narrowed. */
export function useCompanySearch() {
  /** The trimmed input. */
  const text = ref('')
  /** What the list shows: the rows of these words under these filters. */
  const query = shallowRef({ searchKey: '', selectConditionData: '' })
  /** All companies that were found; only the first ones can be listed. */
  const total = ref(0)
  /** Why the words were not searched, if they weren't. */
  const refusal = ref<'tooBroad' | 'usedUp' | 'login'>()
  const sources = shallowRef<FilterSources>({ region: [], industry: [], entStatus: [] })
  /** The words whose companies have the statuses that the filter offers. */
  let statusesOf = ''
  /** The backend's name for the search, which is told with each company that is opened from it. */
  const fuzzyId = ref('')

  const pager = useRowPager({
    size: pageSize,
    limit: rowLimit,
    fetch: (pageNo) =>
      $api.muohuV3({
        idUser: storedUser().id ?? '',
        queryType: 1,
        pageNo,
        range: pageSize,
        ...query.value,
      }) as Promise<CompanySearchReply>,
    read(reply, page) {
      if (reply.data && !Array.isArray(reply.data)) {
        refusal.value = 'usedUp'
        throw new Error('Today has no searches left')
      }
      if (page > 1) buttonStatEvent('coresearch_click', '结果页-下拉翻页')
      offerStatuses(reply)
      void loadSources()
      total.value = Math.max(0, Number(reply.total) || 0)
      fuzzyId.value = reply.fuzzyId || fuzzyId.value
      const found = givenList(reply.data ?? undefined, reply.total && total.value)
      return { rows: total.value ? found : [], total: total.value }
    },
    onFailure(error) {
      if (error === knownToUser) refusal.value = 'login'
      if (needsLogin(error)) {
        refusal.value = 'login'
        toLogin()
      }
      if (isTooBroad(error)) refusal.value = 'tooBroad'
    },
  })

  /** The first reply to new words counts: later ones may be narrowed. */
  function offerStatuses({ aggregation }: CompanySearchReply) {
    if (statusesOf === query.value.searchKey) return
    statusesOf = query.value.searchKey
    sources.value = { ...sources.value, entStatus: aggregation?.entStatus ?? [] }
  }

  /** Regions and industries are asked for once. */
  const loadSources = oneAtATime(async () => {
    if (sources.value.region.length) return
    try {
      const [region, industry] = await Promise.all([
        $api.getRegionCodeMultiLevelSenior({ level: 1, type: 'regionid_code' }),
        $api.advanceSearchQueryMultiDicSenior({ level: 1, type: 'industry_code' }),
      ])
      sources.value = { ...sources.value, region: region?.data ?? [], industry: industry?.data ?? [] }
    } catch (error) {
      logFailure('筛选条件', error)
    }
  })

  function clear() {
    later.cancel()
    pager.reset()
    total.value = 0
    refusal.value = undefined
  }

  function search(selectConditionData = '') {
    clear()
    query.value = { searchKey: text.value, selectConditionData }
    return pager.loadNext()
  }
  const later = debounce(search, typingPause)
  onScopeDispose(later.cancel)

  /** Searches once the user pauses. The filters are open again for a new text; blanks around it make none. */
  function searchTimer(input: string) {
    if (input.trim() === text.value) return
    text.value = input.trim()
    if (text.value.length < shortestText) clear()
    else later()
    if (!text.value) fuzzyId.value = ''
  }

  function filterChange(selection: FilterSelection) {
    if (text.value.length < shortestText) return
    const condition = JSON.stringify(conditionOf(selection))
    const { searchKey, selectConditionData } = query.value
    if (searchKey !== text.value || selectConditionData !== condition) void search(condition)
  }

  return reactive({
    text,
    query,
    pages: pager.pages,
    rows: pager.rows,
    total,
    refusal,
    sources,
    fuzzyId,
    status: pager.status,
    loadNext: pager.loadNext,
    retry: () => (pager.pages.length ? pager.loadNext() : search(query.value.selectConditionData)),
    searchTimer,
    filterChange,
  })
}

export type CompanySearch = ReturnType<typeof useCompanySearch>
