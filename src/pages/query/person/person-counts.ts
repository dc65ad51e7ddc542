import { computed, ref, shallowRef } from 'vue'
import type { ResponseEnvelope } from '@/api/call'
import type { DimensionReply } from '@/api/company'
import { $lx } from '@/common/lanxi'
import { strOmit } from '@/common/util'
import { isLogin, push } from '@/hooks/auth'
import { showQueryFailure } from '@/hooks/entity'
import { orderData, type OrderRules } from '@/hooks/order-data'
import type { GridItem } from '@/pages/query/company/detail/grid-items'
import { onBackPress, onPageLoad, onPageScroll, onPageUnload, usePage } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'

/** A number of records: its label, code and icon, and the key that holds it where that isn't the code. */
type Tile = [text: string, code: string, icon: string, countKey?: string]

export interface TileGroup {
  title: string
  colour: GridItem['class']
  tiles: Tile[]
}

interface PersonCountsRules extends Pick<OrderRules, 'readiness' | 'pause'> {
  title: string
  groups: TileGroup[]
  ask: (orderNo: string) => Promise<ResponseEnvelope<DimensionReply> | undefined>
  /** Opens the records behind a tile that has some. */
  open: (item: GridItem, count: number) => void
  /** Takes what a settled order says besides the numbers. */
  onSettled?: (reply: DimensionReply) => void
}

const homePage = { url: '/pages/index/index' }
const namedFrom = 40
const nameLength = 15
const toastTime = 700

/** A page with a person's numbers of records, which the backend collects after the order was made. */
export function usePersonCounts(rules: PersonCountsRules) {
  const page = usePage()
  const phase = ref<'loading' | 'ready' | 'noData' | 'failed'>('loading')
  const name = ref('')
  const orderNo = ref('')
  const counts = shallowRef<Record<string, number | string | null>>({})

  const groups = computed(() =>
    rules.groups.map(({ title, colour, tiles }) => ({
      title,
      list: tiles.map(([text, code, icon, countKey = code]): GridItem => ({
        code,
        countKey,
        icon,
        text,
        class: text.startsWith('历史') ? 'icon-brown' : colour,
        badge: Number(counts.value[countKey]) || 0,
      })),
    })),
  )

  /** Only the latest asking may change the page. */
  let latest = 0

  async function load() {
    const asking = ++latest
    const isWanted = () => asking === latest
    phase.value = 'loading'
    try {
      const order = await orderData(() => rules.ask(orderNo.value), { ...rules, isWanted })
      if (!order) return
      if (order.state === 'loginEnded') push(() => isWanted() && load())
      else if (order.state === 'failed') promptUi.toast('查询失败')
      else {
        rules.onSettled?.(order.data)
        counts.value = (order.data.apiData as { count?: typeof counts.value } | undefined)?.count ?? {}
      }
      phase.value = order.state === 'loginEnded' ? 'failed' : order.state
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
    else $lx.wvSwtichTab(homePage)
  })
  onPageUnload(() => latest++)

  onPageScroll((top) =>
    pageStack.setTitle(top > namedFrom ? strOmit(name.value, nameLength, '...') : rules.title, page),
  )

  let isLeaving = false
  onBackPress(() => {
    if (!isLeaving) $lx.navSwtichTabBack(homePage)
    isLeaving = true
    return true
  })

  function tap(item: GridItem) {
    if (item.badge) rules.open(item, item.badge)
    else promptUi.toast({ title: '无数据', duration: toastTime })
  }

  return { phase, name, orderNo, groups, load, tap }
}

export type PersonCounts = ReturnType<typeof usePersonCounts>
