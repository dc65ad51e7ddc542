import { ref } from 'vue'
import type { ResponseEnvelope } from '@/api/call'
import type { OrderReadiness } from '@/api/company'
import { isLogin, loginMark } from '@/common/login'
import { cacheWhenReady, type RequestCacheOption } from '@/common/request'
import { latestOnly } from '@/common/timing'
import { showQueryFailure } from '@/hooks/entity'
import { orderData, type OrderRules } from '@/hooks/order-data'
import { backOrHome } from '@/hooks/util'
import { onBackPress, onPageLoad, onPageShow } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'

type Outcome = 'ready' | 'noData' | 'failed'

export interface OrderPageRules<Reply> extends Omit<OrderRules, 'isWanted'> {
  ask: (orderNo: string, cache: RequestCacheOption) => Promise<ResponseEnvelope<Reply> | undefined>
  /** Takes what a settled order says, and tells whether that is something to show. */
  take: (reply: Reply, state: 'ready' | 'noData') => Outcome
}

/** The page of an order about one company or person, whose data the backend collects after it was made. */
export function useOrderPage<Reply extends Partial<OrderReadiness>>({
  ask,
  take,
  ...rules
}: OrderPageRules<Reply>) {
  const phase = ref<'loading' | Outcome>('loading')
  const name = ref('')
  const orderNo = ref('')

  const begin = latestOnly()
  let askedFor = ''
  /** A reply that was kept may lack something. Whoever asks again gets a new one. */
  let isRenewed = false

  /** A page that shows its data keeps it, whatever a later asking brings. */
  function settle(outcome: typeof phase.value) {
    if (phase.value !== 'ready') phase.value = outcome
  }

  async function load() {
    const isWanted = begin()
    askedFor = loginMark()
    settle('loading')
    try {
      const cache = { ...cacheWhenReady, isRenewed }
      isRenewed = true
      const order = await orderData(() => ask(orderNo.value, cache), { ...rules, isWanted })
      if (!order) return
      const { state, data } = order
      const outcome = state === 'ready' || state === 'noData' ? take(data, state) : 'failed'
      if (outcome === 'failed' && state !== 'loginEnded') promptUi.toast('查询失败')
      settle(outcome)
    } catch (error) {
      if (!isWanted()) return
      showQueryFailure(error)
      settle('failed')
    }
  }

  onPageLoad((query) => {
    name.value = query.text('name')
    orderNo.value = query.text('orderNo')
    if (orderNo.value) void load()
    else pageStack.switchTab('/pages/index/index')
  })

  // A user may see more than the guest who opened the page, or than a login that has ended.
  onPageShow(() => {
    if (orderNo.value && isLogin() && loginMark() !== askedFor) void load()
  })

  let isLeaving = false
  onBackPress(() => {
    if (!isLeaving) backOrHome()
    isLeaving = true
    return true
  })

  return { phase, name, orderNo, load }
}
