import { computed, ref } from 'vue'
import type { HostRules } from '@/components/detail-view/dimension-host.vue'
import type { DetailRequest } from '@/components/detail-view/dimension-list'
import { $api } from '@/common/request'
import { onPageLoad, usePage } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { openDetail } from './module/open-detail'

/** What opens the page of one dimension of a group. */
export interface DimensionPageParams {
  orderNo: string
  entName: string
  /** Chooses the dimension. */
  dataType: string
  totalCount: number | string
}

const readyOrNone = [2, 3]

/** For the pages that load a dimension with one request: what they were opened with, and how their host works. */
export function useWholeDimension() {
  const page = usePage()
  const params = ref<Partial<DimensionPageParams>>({})

  // Some links name the fields one by one.
  onPageLoad((query) => {
    params.value = query.json<DimensionPageParams>('params') ?? query.typed()
  })

  const rules: HostRules = {
    isSingle: true,
    emptyText: '无数据',
    async request({ dataType, extractType }) {
      const order = { orderNo: params.value.orderNo ?? '', dataType, extractType }
      const reply = await $api.searchCompany(order)
      if (!reply) promptUi.toast('未登录')
      else if (!readyOrNone.includes(Number(reply.data?.apiState))) {
        promptUi.toast('数据异常')
        throw ''
      }
      return reply
    },
  }

  const host = computed(() => {
    const { orderNo, entName, dataType, totalCount } = params.value
    return {
      rules,
      hostProps: {
        orderNo,
        entName,
        dataType,
        total: Number.parseInt(String(totalCount)) || 0,
        onToDetail: (request: DetailRequest) => openDetail(request, params.value),
      },
      onTitle: (title: string) => pageStack.setTitle(title, page),
    }
  })

  return { params, host }
}
