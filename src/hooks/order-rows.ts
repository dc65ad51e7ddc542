import type { ResponseEnvelope } from '@/api/call'
import type { OrderReadiness } from '@/api/company'
import { promptUi } from '@/platform/prompt-ui'
import { byApiState, orderData } from './order-data'
import { useRowPager, type RowPage } from './pager'

const size = 20
export const mostRows = 1000

interface OrderRowsRules<Reply, Row> {
  ask: (page: { page: number; size: number }) => Promise<ResponseEnvelope<Reply> | undefined>
  read: (reply: Reply, page: number) => RowPage<Row>
}

/** The rows of a query order, page by page. A page is asked for again until the order has collected it. */
export const useOrderRows = <Reply extends Partial<OrderReadiness>, Row>({
  ask,
  read,
}: OrderRowsRules<Reply, Row>) =>
  useRowPager({
    size,
    limit: mostRows,
    async fetch(page) {
      const order = await orderData(() => ask({ page, size }), { readiness: byApiState })
      if (!order || order.state === 'loginEnded') return undefined
      if (order.state !== 'failed') return order
      promptUi.toast('查询失败')
      throw new Error('The order was not collected')
    },
    read: ({ state, data }, page) => (state === 'noData' ? { rows: [] } : read(data, page)),
  })
