import type { ChartOption } from './echarts'

interface ChartLine {
  name: string
  color: string
  /** One for each label of the axis; nothing where there is none. */
  values: (number | undefined)[]
}

const note = { fontSize: 12, fontFamily: 'inherit' }

/** Lines over time with the app's own colours and sizes. */
export function lineOption(
  labels: string[],
  lines: ChartLine[],
  { min, hasValues = false, tip }: { min?: number; hasValues?: boolean; tip: (index: number) => string },
): ChartOption {
  return {
    animation: false,
    grid: { top: 24, left: 16, right: 16, bottom: 4, containLabel: true },
    tooltip: {
      trigger: 'axis',
      confine: true,
      axisPointer: { type: 'line', lineStyle: { type: 'dashed', color: 'var(--control)' } },
      textStyle: { ...note, color: 'var(--text-1)' },
      formatter: (points) => tip((Array.isArray(points) ? points[0] : points)?.dataIndex ?? 0),
    },
    xAxis: {
      type: 'category',
      boundaryGap: false,
      data: labels,
      axisTick: { show: false },
      axisLine: { lineStyle: { color: 'var(--line)' } },
      axisLabel: { ...note, color: 'var(--text-3)' },
    },
    yAxis: {
      type: 'value',
      min,
      show: !hasValues,
      minInterval: 1,
      splitLine: { show: false },
      axisLabel: { ...note, color: 'var(--text-3)' },
    },
    series: lines.map(({ name, color, values }) => ({
      type: 'line',
      name,
      data: values.map((value) => value ?? null),
      symbol: 'circle',
      symbolSize: 6,
      lineStyle: { width: 2, color },
      itemStyle: { color: 'var(--card)', borderColor: color, borderWidth: 2 },
      emphasis: { disabled: true },
      label: { ...note, show: hasValues, color: 'var(--text-1)' },
    })),
  }
}
