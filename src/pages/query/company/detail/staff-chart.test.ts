/*
 * Checks the data behind the chart of insured staff: which years it keeps, where its axis begins,
 * and which points carry a number. The options are read directly, without drawing a chart.
 */
import { expect, test } from 'vitest'
import { staffOption, staffYears } from './staff-chart'

test('the chart begins with the first published number and keeps the years without one', () => {
  // 2016 has no number and comes before the first one, so it goes; 2018 lies between two and stays
  // as a gap.
  const years = staffYears(JSON.stringify({ 2019: 15, 2018: 0, 2017: '12', 2016: 0 }))
  const { series, xAxis, yAxis, tooltip } = staffOption(years) as never as Record<string, never>
  const tip = (tooltip as { formatter: (points: object) => string }).formatter
  expect([xAxis['data'], series[0]['data']]).toEqual([
    ['2017', '2018', '2019'],
    [12, null, 15],
  ])
  expect(yAxis['min']).toBeCloseTo(12 / 1.1)
  expect([tip([{ dataIndex: 1 }]), tip([{ dataIndex: 2 }])]).toEqual(['2018年: 企业未公示', '2019年: 15人'])
  expect(staffYears('{"2020":0,"2021":""}')).toEqual([])
  expect(staffYears()).toEqual([])
})

test('over many years only as many numbers show as have room, the last one among them', () => {
  const shown = (count: number, staff: number) => {
    const years = Array.from({ length: count }, (_, index) => ({ year: 2010 + index, count: staff }))
    const { series } = staffOption(years) as never as {
      series: [{ label: { formatter: (point: object) => string } }]
    }
    return years.filter(({ count }, dataIndex) => series[0].label.formatter({ dataIndex, value: count }))
  }
  expect(shown(5, 135)).toHaveLength(5)
  // Five digits leave room for every second number. Counting back from 2021 makes sure that the
  // last year is kept.
  expect(shown(12, 12345).map(({ year }) => year)).toEqual([2011, 2013, 2015, 2017, 2019, 2021])
})
