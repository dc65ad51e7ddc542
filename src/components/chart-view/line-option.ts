import type { ChartOption } from './echarts'

interface ChartLine {
  name: string
  color: string
  /** One for each label of the axis; nothing where there is none. */
  values: (number | undefined)[]
}

const note = { fontSize: 12, fontFamily: 'inherit' }

/** Room for the points of a chart on a phone, and of a digit with its share of the gap between two numbers. */
const usualWidth = 300
const digitWidth = 10

/** Which points have room for their number and year: every one, every second one … and always the last. */
function spacedPoints(labels: string[], lines: ChartLine[]) {
  const texts = [...labels, ...lines.flatMap(({ values }) => values.map((value) => String(value ?? '')))]
  const widest = Math.max(...texts.map((text) => text.length)) * digitWidth
  const step = Math.ceil((labels.length * widest) / usualWidth)
  return (index: number) => (labels.length - 1 - index) % step === 0
}

/** Lines over time with the app's own colours and sizes. */
export function lineOption(
  labels: string[],
  lines: ChartLine[],
  { min, hasValues = false, tip }: { min?: number; hasValues?: boolean; tip: (index: number) => string },
): ChartOption {
  const hasRoom = spacedPoints(labels, lines)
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
      axisLabel: { ...note, color: 'var(--text-3)', interval: hasValues ? hasRoom : 'auto' },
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
      label: {
        ...note,
        show: hasValues,
        color: 'var(--text-1)',
        // Numbers can be read where the line runs through them.
        textBorderColor: 'var(--card)',
        textBorderWidth: 3,
        formatter: ({ dataIndex, value }) => (hasRoom(dataIndex) ? String(value ?? '') : ''),
      },
    })),
  }
}
