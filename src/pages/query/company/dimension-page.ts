import { computed, ref } from 'vue'
import type { HostRules } from '@/components/detail-view/dimension-host.vue'
import type { DetailRequest } from '@/components/detail-view/dimension-list'
import type { PageViews } from '@/components/detail-view/model-views'
import { listView, ModuleDetailComponentMap, type View } from '@/components/detail-view/tables'
import { $api } from '@/common/request'
import { withTexts } from '@/common/texts'
import type { CreateQueryPayload } from '@/hooks/entity'
import { appendQueryStr } from '@/hooks/util'
import { onPageLoad, usePage } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { readRecord, recordLinks } from './module/open-detail'

/** What opens the page of one dimension, or of one record. */
interface DimensionPageParams {
  orderNo: string
  entName: string
  /** Chooses the dimension; the judicial pages call it by the second name. */
  dataType: string
  modelType: string
  totalCount: number | string
  /** The company's number of annual reports. */
  badge: number | string
  /** Stands in for a view without a title. */
  title: string
  /** The record to show. With "local" nothing is asked for. */
  itemData: unknown
  requestType: 'remote' | 'local'
  /** Sent with every request. */
  queryParams: Record<string, unknown>
}

/** Everything in which the pages of one dimension differ. */
export interface DimensionPageRules {
  /** The components that the page shows; its address names one of them. */
  whole?: string[]
  /** Those that come page by page. */
  paged?: string[]
  /** Finds the component where the address has another name for it. */
  viewOf?: (code: string) => View | undefined
  /** The page shows every dimension, page by page, and their records too. Some have other components here. */
  views?: PageViews
  /** Sent as `dataType` in place of the dimension's own. */
  apiName?: string
  size?: number
  emptyText?: string
  hasTotal?: boolean
  /** Whether a tap on the name of another company opens it. */
  opensCompanies?: boolean
}

export function useDimensionPage(rules: DimensionPageRules) {
  const page = usePage()
  const params = ref<Partial<DimensionPageParams>>({})
  const title = ref('')

  // Some links name the fields one by one.
  onPageLoad((query) => {
    params.value = withTexts(query.json<DimensionPageParams>('params') ?? query.typed())
  })

  const code = computed(() => params.value.modelType ?? params.value.dataType ?? '')

  function setTitle(text: string) {
    title.value = text || params.value.title || ''
    if (title.value) pageStack.setTitle(title.value, page)
  }

  const links = computed(() => {
    const all = recordLinks(params.value)
    return {
      ...all,
      ...(rules.views && { onToDetail: openRecord }),
      onCreateQuery(payload: CreateQueryPayload) {
        // The records are of this company, which leads nowhere.
        if ((payload.entName || payload.name) === params.value.entName) return
        if (rules.opensCompanies) all.onCreateQuery({ ...payload, call: 'searchCompanyCreate' })
        else promptUi.toast('敬请期待')
      },
    }
  })

  /** The page shows the records of its lists itself, one page above the other. */
  function openRecord({ dataType, itemData }: DetailRequest) {
    const { orderNo, entName } = params.value
    const record = { modelType: dataType, itemData, requestType: 'local' }
    const next = { ...record, orderNo, entName, title: `${title.value}详情` }
    pageStack.open({ kind: 'push', url: appendQueryStr(`/${page?.route}`, { params: next }) })
  }

  function findList(): View | undefined {
    const { whole = [], paged = [], viewOf, views } = rules
    if (params.value.requestType === 'local') return undefined
    if (views) return views.lists?.[code.value] ?? listView(code.value)
    if (viewOf) return viewOf(code.value)
    return [...whole, ...paged].includes(code.value) ? { component: code.value } : undefined
  }

  const list = computed(() => {
    const view = findList()
    const isSingle = !rules.views && !rules.paged?.includes(code.value)
    const { orderNo, entName, dataType, totalCount, badge, queryParams } = params.value
    const hostRules: HostRules = {
      isSingle,
      size: rules.size,
      hasTotal: rules.hasTotal,
      emptyText: rules.emptyText ?? '无数据',
      async request({ dataType, extractType, page, size, filter }) {
        const asked = {
          ...queryParams,
          orderNo: orderNo ?? '',
          dataType: rules.apiName ?? dataType,
          extractType,
        }
        const choice = filter !== undefined && { ...JSON.parse(filter || '{}'), pageNo: page, pageSize: size }
        // Some records are found by the company's name, without an order.
        const askPage = () => $api.searchCompanyItem({ ...asked, orderNo, page, size })
        const reply = choice
          ? await $api.searchCompany({ ...asked, extractTypeParams: JSON.stringify(choice) })
          : await (isSingle ? $api.searchCompany(asked) : askPage())
        if (!reply) promptUi.toast('未登录')
        return reply
      },
    }
    return (
      view && {
        name: view.component,
        rules: hostRules,
        hostProps: {
          orderNo,
          entName: entName ?? queryParams?.entName,
          dataType,
          total: Number.parseInt(String(totalCount)) || 0,
          badgeData: Number.parseInt(String(badge)) || 0,
          ...view.props,
          ...links.value,
        },
      }
    )
  })

  const record = computed(() => {
    const { itemData, queryParams, orderNo, entName } = params.value
    const view = rules.views?.records?.[code.value]
    const name = view?.component ?? ModuleDetailComponentMap(code.value)
    if (list.value || !rules.views || !name) return undefined
    return {
      name,
      // A record that asks for the rest itself may come as no more than its id.
      record: { ...queryParams, ...(readRecord(itemData) as object | undefined) },
      orderNo,
      entName,
      title: view?.props?.title,
      ...links.value,
    }
  })

  return { list, record, setTitle }
}
