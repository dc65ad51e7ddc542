import { computed, onScopeDispose, reactive, ref, shallowRef } from 'vue'
import type { FoundRisk, FoundRisks, RiskFilter } from '@/api/risk-scan'
import { isTooBroad } from '@/common/failure'
import { $api } from '@/common/request'
import { givenList } from '@/common/texts'
import { debounce } from '@/common/timing'
import { showReason, useRowPager } from '@/hooks/pager'
import { stat } from './open-risk'

export const shortestKeyword = 2
const pageSize = 10
const rowLimit = 100
/** A keyword is searched once it has stayed for this long, a filter after the second one. */
const keywordPause = 1000
const loadPause = 80

const noFilter: RiskFilter = { region: '', risk_type: '', year: '' }
const noChoices: FoundRisks['aggregation'] = { region: [], risk_type: [], year: [] }

/** The risk search: records of any party in which a keyword occurs, and how they can be narrowed. */
export function useRiskSearch() {
  const keyword = ref('')
  const filter = ref(noFilter)
  /** What the filters offer. */
  const choices = shallowRef(noChoices)
  const total = ref(0)
  const isInvalid = ref(false)

  const pager = useRowPager({
    size: pageSize,
    limit: rowLimit,
    fetch: (pageNo) =>
      $api.queryRiskFuzzy({ pageNo, range: pageSize, keyword: keyword.value, ...filter.value }),
    read({ data }, page) {
      const rows = givenList(data?.list, data?.total)
      if (page === 1) {
        total.value = Number(data?.total) || 0
        choices.value = { ...noChoices, ...data?.aggregation }
      }
      // Each reply has an order of its own, by which its rows open.
      return {
        rows: rows.map((row): FoundRisk => ({ ...row, orderNo: data?.orderNo ?? '' })),
        total: total.value,
      }
    },
    onFailure(error) {
      isInvalid.value = isTooBroad(error)
      if (!isInvalid.value) showReason(error)
    },
  })

  function clear() {
    pager.reset()
    total.value = 0
    isInvalid.value = false
  }

  const load = debounce(() => void pager.loadNext(), loadPause)

  const searchKeyword = debounce(() => {
    stat({ function_name: '功能名称-查风险' })
    if (keyword.value.length >= shortestKeyword) load()
  }, keywordPause)
  onScopeDispose(() => {
    load.cancel()
    searchKeyword.cancel()
  })

  /** Begins a new search, without filters. */
  function search(text: string) {
    if (text === keyword.value) return
    load.cancel()
    clear()
    keyword.value = text
    filter.value = noFilter
    choices.value = noChoices
    searchKeyword()
  }

  function narrow(change: Partial<RiskFilter>) {
    clear()
    filter.value = { ...filter.value, ...change }
    load()
  }

  return reactive({
    keyword,
    filter,
    choices,
    rows: pager.rows,
    total,
    status: computed(() => (isInvalid.value ? 'invalid' : pager.status.value)),
    loadNext: pager.loadNext,
    search,
    narrow,
  })
}
