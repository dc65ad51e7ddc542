import { ref, type Ref } from 'vue'
import type { ResponseEnvelope } from '@/api/call'
import type { DimensionReply } from '@/api/company'
import { isLogin } from '@/common/login'
import { strOmit } from '@/common/util'
import { push } from '@/hooks/auth'
import { showQueryFailure } from '@/hooks/entity'
import { orderData, type OrderData, type OrderRules } from '@/hooks/order-data'
import { backOrHome } from '@/hooks/util'
import { onBackPress, onPageLoad, onPageScroll, onPageUnload, usePage } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'

export interface SummaryRules extends Omit<OrderRules, 'isWanted'> {
  title: string
  ask: (orderNo: string) => Promise<ResponseEnvelope<DimensionReply> | undefined>
  /** Takes what a settled order says. */
  onSettled?: (reply: DimensionReply) => void
  /** Says of a ready order that there is nothing in it. */
  isEmpty?: (reply: DimensionReply) => boolean
}

const namedFrom = 40
const nameLength = 15

/** Once the name of whom a page is about has left the screen, the title bar shows it. */
export function useNameInTitle(name: Ref<string>, title: string) {
  const page = usePage()
  onPageScroll((top) =>
    pageStack.setTitle(top > namedFrom ? strOmit(name.value, nameLength, '...') : title, page),
  )
}

/** The page of an order about one company or person, whose summary the backend collects after it was made. */
export function useOrderSummary(rules: SummaryRules) {
  const phase = ref<'loading' | 'ready' | 'noData' | 'failed'>('loading')
  const name = ref('')
  const orderNo = ref('')

  function phaseOf({ state, data }: OrderData<DimensionReply>) {
    if (state !== 'ready') return state === 'noData' ? 'noData' : 'failed'
    // Without its numbers a summary would read as "there is nothing".
    if ((data.apiData as { count?: unknown } | null | undefined)?.count == null) return 'failed'
    return rules.isEmpty?.(data) ? 'noData' : 'ready'
  }

  /** Only the latest asking may change the page. */
  let latest = 0

  async function load() {
    const asking = ++latest
    const isWanted = () => asking === latest
    phase.value = 'loading'
    try {
      const order = await orderData(() => rules.ask(orderNo.value), { ...rules, isWanted })
      if (!order) return
      const found = phaseOf(order)
      if (order.state === 'loginEnded') push(() => isWanted() && load())
      else if (found === 'failed') promptUi.toast('查询失败')
      else rules.onSettled?.(order.data)
      phase.value = found
    } catch (error) {
      if (!isWanted()) return
      showQueryFailure(error)
      if (!isLogin()) push(() => isWanted() && load())
      phase.value = 'failed'
    }
  }

  onPageLoad((query) => {
    name.value = query.text('name')
    orderNo.value = query.text('orderNo')
    if (orderNo.value) void load()
    else pageStack.switchTab('/pages/index/index')
  })
  onPageUnload(() => latest++)

  useNameInTitle(name, rules.title)

  let isLeaving = false
  onBackPress(() => {
    if (!isLeaving) backOrHome()
    isLeaving = true
    return true
  })

  return { phase, name, orderNo, load }
}

export type OrderSummary = ReturnType<typeof useOrderSummary>
