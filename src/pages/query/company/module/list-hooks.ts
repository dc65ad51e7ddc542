import { computed, reactive, ref } from 'vue'
import type { GridItem, GridTab } from '@/pages/query/company/detail/grid-items'
import { getFormatText } from '@/common/count-units'
import type { HostRules } from '@/components/detail-view/dimension-host.vue'
import type { DetailRequest } from '@/components/detail-view/dimension-list'
import { ModuleListComponentMap, tabGroupOf } from '@/components/detail-view/tables'
import { $api } from '@/common/request'
import { formatLabel } from '@/hooks/entity'
import { onPageLoad, usePage } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { openDetail } from './open-detail'

/** What opens the page of one dimension of a company. */
export interface ModuleListParams {
  orderNo: string
  dataType: string
  entName: string
  entId?: string
  entTypeId?: string | number
  regCapCurStr?: string
  /** The company's number of annual reports. */
  badge?: number | string
  totalCount?: number
  gridItem: Partial<GridItem>
}

/** Loaded with one request; all others come page by page. */
const singleLoadDataTypes = new Set([
  'jbxxInfo',
  'ssxxBasic',
  'ssxxTenStockHolder',
  'ssxxPerson',
  'ssxxTenDynamicStockHolder',
  'companyAr',
])

/** Lists that say themselves how much there is. */
const noShowTotalDataType = new Set([
  'ssxxBasic',
  'jbxxInfo',
  'ssxxTenStockHolder',
  'ssxxTenDynamicStockHolder',
  'companyAr',
  'shareHolder',
])
/** So do the pairs of current and past records, but for the evaluations. */
const isRecordPair = (code: string) => {
  const codes = tabGroupOf(code)
  return codes?.length === 2 && codes[0] !== 'inquiryEvaluation'
}

const helpTexts: Record<string, string> = {
  beneficialOwner:
    '受益所有人是指根据相关的政策中的识别规则，层层穿透并最终明确为掌握控制权或获取受益的自然人或机构。',
  actualController:
    '实际控制人指通过投资关系、协议或者其他安排，能够实际支配公司行为的人。企业在公司章程或股东协议中可能有其他安排，在使用该数据前建议跟企业做进一步核实，该结果仅供参考，不代表澜汐的任何立场，因使用引起的后果由使用方自行承担。',
}

const reportsPerPage = 100
/** A page that falls this far short of its size is the last one. */
const tolerance = 5

export function useModuleList() {
  const page = usePage()
  const params = reactive<Partial<ModuleListParams>>({})
  const tabs = ref<GridTab[]>([])
  const current = ref(0)
  const title = ref('')
  const dataType = ref('')
  const showTotal = ref(false)
  const total = computed(() => Number(tabs.value[current.value]?.count ?? params.totalCount) || 0)

  onPageLoad((query) => {
    Object.assign(params, query.json<ModuleListParams>('params'))
    dataType.value = params.dataType ?? ''
    const { gridItem } = params
    if (gridItem?.historyCountKey && tabGroupOf(dataType.value)) tabs.value = gridItem.tabs ?? []
    current.value = gridItem?.current ?? 0
    showTotal.value = !noShowTotalDataType.has(dataType.value) && !isRecordPair(dataType.value)
    // The component knows the title better, once it is there.
    setTitle(gridItem?.text?.replace('\n', '') ?? '')
  })

  const rulesOf = (code: string): HostRules => ({
    isSingle: singleLoadDataTypes.has(code),
    size: code === 'companyAr' ? reportsPerPage : undefined,
    judge({ received, page }) {
      const hasMore = received >= 10 - tolerance
      // A short page between others happens: only a short first page is certainly all.
      return { received, hasMore, isOver: page === 1 && !hasMore }
    },
    async request({ dataType, extractType, page, size }) {
      const order = { orderNo: params.orderNo ?? '', dataType, extractType }
      if (!singleLoadDataTypes.has(code)) return $api.searchCompanyItem({ ...order, page, size })
      const reply = await $api.searchCompany(size === reportsPerPage ? { ...order, size } : order)
      // The annual reports show the year first that the user came for.
      if (reply) Object.assign(reply.data ?? {}, { entTypeId: params.entTypeId, gridItem: params.gridItem })
      return reply
    },
  })

  function setTitle(text: string) {
    title.value = formatLabel(text, params.entTypeId).replace(/_$/, '')
    pageStack.setTitle(title.value, page)
  }

  return {
    params,
    tabs,
    current,
    dataType,
    title,
    showTotal,
    total,
    helpText: computed(() => helpTexts[dataType.value] ?? ''),
    unit: computed(() => getFormatText(title.value)),
    rulesOf,
    setTitle,
    hostPropsOf: (code: string) => ({
      ...ModuleListComponentMap[code]?.props,
      entName: params.entName,
      orderNo: params.orderNo,
      total: total.value,
      badgeData: Number.parseInt(String(params.badge)) || 0,
    }),
    changeTab(index: number) {
      current.value = index
      dataType.value = tabs.value[index]?.dataType ?? dataType.value
    },
    openDetail: (request: DetailRequest) => openDetail(request, params),
  }
}
