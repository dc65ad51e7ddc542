import { computed, onScopeDispose, reactive, ref, shallowRef } from 'vue'
import type { FoundRisk, FoundRisks, RiskFilter } from '@/api/risk-scan'
import { isTooBroad } from '@/common/failure'
import { $api } from '@/common/request'
import { givenList } from '@/common/texts'
import { debounce } from '@/common/timing'
import { showReason, usePager } from '@/hooks/pager'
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
  const rows = shallowRef<FoundRisk[]>([])
  const total = ref(0)
  const orderNo = ref('')
  const isInvalid = ref(false)

  const pager = usePager({
    fetch: (pageNo) =>
      $api.queryRiskFuzzy({ pageNo, range: pageSize, keyword: keyword.value, ...filter.value }),
    take({ data }, page) {
      const received = givenList(data?.list, data?.total)
      if (page === 1) {
        total.value = Number(data?.total) || 0
        choices.value = { ...noChoices, ...data?.aggregation }
      }
      orderNo.value = data?.orderNo ?? ''
      rows.value = [...rows.value, ...received]
      const held = rows.value.length
      return {
        received: received.length,
        hasMore: received.length >= pageSize && held < rowLimit && (!total.value || held < total.value),
      }
    },
    onFailure(error) {
      isInvalid.value = isTooBroad(error)
      if (!isInvalid.value) showReason(error)
    },
  })

  function clear() {
    pager.reset()
    rows.value = []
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
    rows,
    total,
    orderNo,
    status: computed(() => (isInvalid.value ? 'invalid' : pager.status.value)),
    loadNext: pager.loadNext,
    search,
    narrow,
  })
}
