import type { Ref } from 'vue'
import type { DimensionReply } from '@/api/company'
import { strOmit } from '@/common/util'
import { onPageScroll, usePage } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { useOrderPage, type OrderPageRules } from './order-page'

export interface SummaryRules extends Omit<OrderPageRules<DimensionReply>, 'take'> {
  title: string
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

/** The page of an order that says in numbers what there is about a company or person. */
export function useOrderSummary({ title, onSettled, isEmpty, ...rules }: SummaryRules) {
  const page = useOrderPage<DimensionReply>({
    ...rules,
    take(reply, state) {
      // Without its numbers a summary would read as "there is nothing".
      const hasNumbers = (reply.apiData as { count?: unknown } | null | undefined)?.count != null
      if (state === 'ready' && !hasNumbers) return 'failed'
      const outcome = isEmpty?.(reply) ? 'noData' : state
      // A page that shows its data keeps it.
      if (outcome === 'ready' || page.phase.value !== 'ready') onSettled?.(reply)
      return outcome
    },
  })
  useNameInTitle(page.name, title)
  return page
}

export type OrderSummary = ReturnType<typeof useOrderSummary>
