import { expect, test } from 'vitest'
import type { RiskLevel } from '@/api/risk-scan'
import { riskSunburst } from './risk-sunburst'

const row = (tag: RiskLevel, catalog: string, count: number) => ({
  tag,
  catalog,
  count,
  name: catalog,
  detailType: catalog,
})

interface Part {
  name: string
  value?: number
  itemStyle: { color: string }
  children?: Part[]
}
const centreOf = (...rows: Parameters<typeof riskSunburst>) =>
  (riskSunburst(...rows).series as { data: Part[] }).data[0]!

test('small parts are drawn large enough to be touched and still say how many they are', () => {
  const rows = [row('danger', '司法风险', 100), row('danger', '行政负面', 2), row('warn', '司法风险', 0)]
  const centre = centreOf(rows)
  expect(centre.name).toBe('全部\n102条')
  expect(centre.children).toHaveLength(1)
  const parts = centre.children![0]!.children![0]!.children!
  expect(parts.map(({ name, value }) => [name, value])).toEqual([
    ['司法\n100条', 100],
    ['行政\n2条', 5],
  ])
})

test('a chosen part stands in the middle and the other levels lose their colour', () => {
  const rows = [row('danger', '司法风险', 3), row('watch', '土地信息', 4)]
  const centre = centreOf(rows, { tag: 'watch', catalog: '土地信息' })
  const colors = centre.children!.map(({ itemStyle }) => itemStyle.color)
  expect(centre.name).toBe('土地\n4条')
  expect(colors).toEqual(['var(--bone)', expect.stringContaining('--blue')])
  expect(centreOf([]).children).toHaveLength(1)
})
