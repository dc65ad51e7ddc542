import { lineOption } from '@/components/chart-view/line-option'

/** What the chart of insured staff is opened with. */
export interface InsuredChartParams {
  /** JSON text: insured staff by year, 0 where the year's report published none. */
  data: string
  /** The number of annual reports. */
  badge: number
  entName: string
  orderNo: string
}

interface StaffYear {
  year: number
  count?: number
}

/** The years from the first published number on; those without one keep their place. */
export function staffYears(data = '{}'): StaffYear[] {
  const counts = (JSON.parse(data) ?? {}) as Record<string, number | string | null>
  const years = Object.keys(counts)
    .map((key) => ({ year: parseInt(key), count: parseInt(String(counts[key])) || undefined }))
    .filter(({ year }) => year)
    .sort((one, other) => one.year - other.year)
  const first = years.findIndex(({ count }) => count)
  return first < 0 ? [] : years.slice(first)
}

export function staffOption(years: StaffYear[]) {
  const values = years.map(({ count }) => count)
  const known = values.filter((value) => value !== undefined)
  return lineOption(
    years.map(({ year }) => String(year)),
    [{ name: '参保人数', color: 'var(--blue)', values }],
    {
      min: known.length ? Math.min(...known) / 1.1 : undefined,
      hasValues: true,
      tip(index) {
        const { year, count } = years[index]!
        return `${year}年: ${count === undefined ? '企业未公示' : `${count}人`}`
      },
    },
  )
}
