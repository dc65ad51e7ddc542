import type { RiskLevel, RiskStatItem } from '@/api/risk-scan'
import type { ChartOption } from '../chart-view/echarts'
import { levels } from './levels'

/** Which rows a tapped part stands for: those of a level, or of one of its catalogs. */
export interface RiskFilter {
  tag: RiskLevel
  catalog?: string
}

export const isSameFilter = (one?: RiskFilter, other?: RiskFilter) =>
  one?.tag === other?.tag && one?.catalog === other?.catalog

const order: RiskLevel[] = ['danger', 'watch', 'warn']
/** Such as "司法" of "司法风险". */
const shortName = (catalog: string) => catalog.slice(0, 2)

/** Shares of the level's colour in the parts of a level, from the first on. */
const shades = [0.5, 0.3, 0.2]

/** A part must be large enough for a finger, and text runs upright where there is room. */
const lowShare = 0.05
const highShare = 0.5

const sum = (rows: RiskStatItem[]) => rows.reduce((total, { count }) => total + (Number(count) || 0), 0)
const label = (name: string, count: number) => `${name}\n${count}条`

/** The levels and their catalogs around the number of all records. */
export function riskSunburst(rows: RiskStatItem[], chosen?: RiskFilter): ChartOption {
  const total = sum(rows)
  const [low, high] = [Math.floor(total * lowShare), Math.floor(total * highShare)]
  let centre = label('全部', total)

  function part(name: string, count: number, filter: RiskFilter, color: string, opacity = 1) {
    const isChosen = chosen && isSameFilter(chosen, filter)
    const isDimmed = chosen && chosen.tag !== filter.tag
    if (isChosen) centre = label(name, count)
    return {
      name: label(name, count),
      filter,
      itemStyle: isDimmed ? { color: 'var(--bone)' } : { color, opacity },
      label: {
        rotate: count > high ? 0 : chosen ? ('radial' as const) : ('tangential' as const),
        color: isDimmed ? 'var(--text-2)' : 'var(--text-1)',
        ...(isChosen && { fontWeight: 'bold' as const, fontSize: 13 }),
      },
    }
  }

  const groups = order.flatMap((tag) => {
    const own = rows.filter((row) => row.tag === tag && Number(row.count) > 0)
    if (!own.length) return []
    const { name, color } = levels[tag]
    const parts = [...new Set(own.map(({ catalog }) => catalog))].map((catalog, index) => {
      const count = sum(own.filter((row) => row.catalog === catalog))
      return {
        ...part(shortName(catalog), count, { tag, catalog }, color, shades[index] ?? shades.at(-1)),
        value: Math.max(count, low),
      }
    })
    const group = part(name, sum(own), { tag }, color)
    const isOnRed = tag === 'danger' && (!chosen || chosen.tag === tag)
    if (isOnRed) group.label.color = 'var(--text-inverse)'
    const ring = { itemStyle: { ...group.itemStyle, opacity: 0.5 }, label: { show: false } }
    return [{ ...ring, children: [{ ...group, children: parts }] }]
  })
  const nothing = { value: 100, itemStyle: { color: 'var(--line)' }, label: { show: false } }

  const text = { fontSize: 11, fontFamily: 'inherit', lineHeight: 14 }
  return {
    animation: false,
    series: {
      type: 'sunburst',
      radius: ['0%', '95%'],
      sort: undefined,
      nodeClick: false,
      emphasis: { disabled: true },
      itemStyle: { borderColor: 'var(--card)', borderWidth: 1.5 },
      label: text,
      data: [
        {
          name: centre,
          itemStyle: { color: 'var(--card)' },
          label: { ...text, rotate: 0, color: 'var(--text-1)', fontSize: 12, lineHeight: 16 },
          children: groups.length ? groups : [nothing],
        },
      ],
      // Two lines of text need an arc of 28 px; what is narrower says its number when it is tapped.
      levels: [
        {},
        { r0: 0, r: 30 },
        { r0: 30, r: 40 },
        { r0: 40, r: 90, label: { minAngle: 25 } },
        { r0: 90, r: '95%', label: { minAngle: 14 } },
      ],
    },
  }
}
