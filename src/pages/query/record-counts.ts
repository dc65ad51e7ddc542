import { computed, shallowRef } from 'vue'
import { findDimension } from '@/common/dimensions'
import { promptUi } from '@/platform/prompt-ui'
import type { GridItem } from './company/detail/grid-items'
import { useOrderSummary, type SummaryRules } from './order-summary'

/** A dimension, and what its tile has otherwise than the catalogue or the group. */
type Tile = Pick<GridItem, 'code'> & Partial<Pick<GridItem, 'text' | 'icon' | 'class'>>

export interface TileGroup {
  title: string
  colour: GridItem['class']
  /** By the key that holds the number of records; most need only their code. */
  tiles: Record<string, string | Tile>
}

function tileOf(countKey: string, tile: string | Tile, colour: GridItem['class'], count: unknown): GridItem {
  const own = typeof tile === 'string' ? { code: tile } : tile
  const { name = '', icon = '' } = findDimension(own.code) ?? {}
  const text = own.text ?? name
  return {
    text,
    icon,
    class: text.startsWith('历史') ? 'icon-brown' : colour,
    ...own,
    countKey,
    badge: Math.max(0, Number(count) || 0),
  }
}

interface RecordCountsRules extends SummaryRules {
  groups: TileGroup[]
  /** Opens the records behind a tile that has some. */
  open: (item: GridItem, count: number) => void
}

const toastTime = 700

/** A summary that says how many records of each kind there are. */
export function useRecordCounts(rules: RecordCountsRules) {
  const counts = shallowRef<Record<string, number | string | null>>({})

  const summary = useOrderSummary({
    ...rules,
    onSettled(reply) {
      counts.value = (reply.apiData as { count?: typeof counts.value } | undefined)?.count ?? {}
      rules.onSettled?.(reply)
    },
  })

  const groups = computed(() =>
    rules.groups.map(({ title, colour, tiles }) => ({
      title,
      list: Object.entries(tiles).map(([countKey, tile]) =>
        tileOf(countKey, tile, colour, counts.value[countKey]),
      ),
    })),
  )

  function tap(item: GridItem) {
    if (item.badge) rules.open(item, item.badge)
    else promptUi.toast({ title: '无数据', duration: toastTime })
  }

  return { ...summary, groups, tap }
}

export type RecordCounts = ReturnType<typeof useRecordCounts>
