import type { DictTreeNode } from '@/api/customers'

interface FilterTexts {
  title: string
  levels: number
  /** The first row leaves the whole filter open. */
  all: string
  /** The first row of a further column leaves that level open, below the node chosen before. */
  allOf: (node?: DictTreeNode) => string
}

const texts = {
  region: { title: '地区', levels: 3, all: '全国', allOf: (node) => (node ? `全${node.name}` : '全国') },
  industry: { title: '行业', levels: 4, all: '不限行业', allOf: () => '全部' },
  entStatus: { title: '经营状态', levels: 1, all: '不限', allOf: () => '不限' },
} satisfies Record<string, FilterTexts>

export type FilterType = keyof typeof texts
export const filterTypes: Record<FilterType, FilterTexts> = texts

/** What the filters offer: two trees, and the statuses among the companies found. */
export type FilterSources = Record<FilterType, DictTreeNode[]>

const levelKeys = ['oneLevelCode', 'twoLevelCode', 'threeLevelCode', 'fourLevelCode'] as const

/** The chosen code of each level; empty where nothing is chosen. */
export type LevelCodes = Record<(typeof levelKeys)[number], string>
export type FilterCodes = Record<FilterType, LevelCodes>

export const noCodes: LevelCodes = {
  oneLevelCode: '',
  twoLevelCode: '',
  threeLevelCode: '',
  fourLevelCode: '',
}

/** Chooses a code at a level, from 1. The levels below it are open again. */
export const chooseCode = (codes: LevelCodes, level: number, code: string): LevelCodes => ({
  ...codes,
  ...Object.fromEntries(levelKeys.slice(level - 1).map((key, below) => [key, below ? '' : code])),
})

interface FilterColumn {
  rows: DictTreeNode[]
  /** Index of the chosen row. */
  chosen: number
}

/** The rows of each level, as far as something is chosen above it. */
export function filterColumns(type: FilterType, codes: LevelCodes, source: DictTreeNode[]) {
  const { levels, all, allOf } = filterTypes[type]
  const columns: FilterColumn[] = []
  let nodes = source
  let above: DictTreeNode | undefined
  for (const [level, key] of levelKeys.slice(0, levels).entries()) {
    // The first two columns always say how far the choice reaches.
    const first = { code: '', name: level ? allOf(above) : all }
    const rows = nodes.length || level < 2 ? [first, ...nodes] : []
    columns.push({ rows, chosen: rows.findIndex(({ code }) => code === codes[key]) })
    above = nodes.find(({ code }) => code === codes[key])
    nodes = above?.children ?? []
  }
  return columns
}

/** What the filter bar tells the page. */
export const filterSelection = ({ region, industry, entStatus }: FilterCodes, sortField: string) => ({
  region: {
    level1_area_code: region.oneLevelCode,
    level2_area_code: region.twoLevelCode,
    level3_area_code: region.threeLevelCode,
  },
  industry: {
    level1_industry: industry.oneLevelCode,
    level2_industry: industry.twoLevelCode,
    level3_industry: industry.threeLevelCode,
    level4_industry: industry.fourLevelCode,
  },
  entStatus: entStatus.oneLevelCode,
  sort_field: sortField,
})

export type FilterSelection = ReturnType<typeof filterSelection>
