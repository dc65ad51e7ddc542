import { computed, reactive, ref, shallowRef } from 'vue'
import { countPhrase, findDimension } from '@/common/dimensions'
import { $api } from '@/common/request'
import { withTexts } from '@/common/texts'
import type { HostRules } from '@/components/detail-view/dimension-host.vue'
import { isListed, listView, tellsTotal } from '@/components/detail-view/tables'
import { formatLabel } from '@/hooks/entity'
import { findCurrent, hasRiskList } from '@/hooks/risk'
import { hasPage } from '@/hooks/util'
import { onPageLoad, usePage } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import type { GridItem, GridTab } from '../detail/grid-items'
import { openModule } from '../middleware/module'
import { recordLinks } from './open-detail'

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

const allReports = 100

export function useModuleList() {
  const page = usePage()
  const params = reactive<Partial<ModuleListParams>>({})
  const tabs = ref<GridTab[]>([])
  const current = ref(0)
  const title = ref('')
  const dataType = ref('')
  const dimension = computed(() => findDimension(dataType.value))
  /** Draws a dimension that only the risk pages list. */
  const riskModule = shallowRef<ReturnType<typeof openModule>>()
  /** Nobody knows it where the page's address leaves it out. */
  const count = computed(() => tabs.value[current.value]?.count ?? params.totalCount)
  const total = computed(() => Number(count.value) || 0)

  onPageLoad((query) => {
    Object.assign(params, withTexts<Partial<ModuleListParams>>(query.json('params') ?? {}, ['totalCount']))
    dataType.value = params.dataType ?? ''
    const { gridItem } = params
    tabs.value = gridItem?.tabs ?? []
    riskModule.value = findRiskModule()
    changeTab(findCurrent(tabs.value, gridItem?.current ?? 0))
    // The component knows the title better, once it is there.
    setTitle(gridItem?.text?.replace('\n', '') ?? riskModule.value?.dataSource.name ?? '')
  })

  function changeTab(index: number) {
    current.value = index
    dataType.value = tabs.value[index]?.dataType ?? dataType.value
  }

  function findRiskModule() {
    const codes = [dataType.value, ...tabs.value.map(({ dataType }) => dataType)]
    if (codes.every(isListed) || !hasRiskList(dataType.value) || !hasPage(params.entId)) return undefined
    const { orderNo, entName, entId: entid, totalCount } = params
    const counts = Object.fromEntries(tabs.value.map(({ countKey, count }) => [countKey, count]))
    return openModule({ ...counts, dataType: dataType.value, orderNo, entName, entid, totalCount })
  }

  function setTitle(text: string) {
    title.value = formatLabel(text, params.entTypeId).replace(/_$/, '')
    pageStack.setTitle(title.value, page)
  }

  function hostOf(code: string) {
    const view = listView(code)
    const isSingle = findDimension(code)?.isWhole
    const rules: HostRules = {
      isSingle,
      tolerance: 5,
      async request({ dataType, extractType, page, size }) {
        const order = { orderNo: params.orderNo ?? '', dataType, extractType }
        if (!isSingle) return $api.searchCompanyItem({ ...order, page, size })
        const reply = await $api.searchCompany(code === 'companyAr' ? { ...order, size: allReports } : order)
        // The annual reports show the year first that the user came for.
        if (reply) Object.assign(reply.data ?? {}, { entTypeId: params.entTypeId, gridItem: params.gridItem })
        return reply
      },
    }
    return {
      name: view?.component,
      rules,
      hostProps: {
        ...view?.props,
        entName: params.entName,
        orderNo: params.orderNo,
        total: total.value,
        badgeData: Number.parseInt(String(params.badge)) || 0,
        ...recordLinks(params),
      },
      onTitle: setTitle,
    }
  }

  return {
    params,
    tabs,
    current,
    dataType,
    title,
    setTitle,
    riskModule,
    showTotal: computed(() => count.value != null && !riskModule.value && !tellsTotal(params.dataType ?? '')),
    total,
    helpText: computed(() => dimension.value?.help ?? ''),
    unit: computed(() => countPhrase(dimension.value, title.value)),
    hostOf,
    changeTab,
  }
}
