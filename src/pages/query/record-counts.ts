import { computed, shallowRef } from 'vue'
import { promptUi } from '@/platform/prompt-ui'
import type { GridItem } from './company/detail/grid-items'
import { useOrderSummary, type SummaryRules } from './order-summary'

/**
 * A number of records: its label, code and icon, the key that holds it where that isn't the code, and its colour
 * where that isn't the group's.
 */
type Tile = [text: string, code: string, icon: string, countKey?: string, colour?: GridItem['class']]

export interface TileGroup {
  title: string
  colour: GridItem['class']
  tiles: Tile[]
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
    rules.groups.map(({ title, colour: usualColour, tiles }) => ({
      title,
      list: tiles.map(([text, code, icon, countKey = code, colour = usualColour]): GridItem => ({
        code,
        countKey,
        icon,
        text,
        class: text.startsWith('历史') ? 'icon-brown' : colour,
        badge: Math.max(0, Number(counts.value[countKey]) || 0),
      })),
    })),
  )

  function tap(item: GridItem) {
    if (item.badge) rules.open(item, item.badge)
    else promptUi.toast({ title: '无数据', duration: toastTime })
  }

  return { ...summary, groups, tap }
}

export type RecordCounts = ReturnType<typeof useRecordCounts>
