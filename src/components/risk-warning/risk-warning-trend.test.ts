import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import type { RiskTrendRow } from '@/api/risk-scan'
import { $api } from '@/common/request'
import RiskWarningTrend from './risk-warning-trend.vue'

vi.mock('../chart-view/chart-view.vue', () => ({ default: { template: '<i />' } }))

test('a row without one of its dates, or both, is listed with the others', async () => {
  const row = (statDate: string | null, showStatDate: string | null) =>
    ({ statDate, showStatDate, dangerCount: 1 }) as RiskTrendRow
  const data = [row('202401', '2024-01'), row('202402', null), row(null, '2024-03'), row(null, null)]
  vi.spyOn($api, 'riskWarnTrendStatSearch').mockResolvedValue({ data })
  const trend = mount(RiskWarningTrend, { props: { entName: '甲公司' } })
  await flushPromises()
  await trend.findAll('button')[1]!.trigger('click')
  await flushPromises()
  expect(trend.findAll('td:first-child').map((cell) => cell.text())).toEqual([
    '-',
    '2024-03',
    '2024-02',
    '2024-01',
  ])
})
