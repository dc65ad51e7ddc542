import type { AdvanceSearchRequest } from '@/api/customers'
import { boundsOf } from '@/components/mitu-range-input/range'
import { conditions, type Condition, type RangeCondition } from './conditions'

/** Whether companies have an app of a kind: "1", "0", or empty when that doesn't matter. */
export interface AppFacet {
  key: string
  label: string
  radio: string
  children?: { label: string; value: string }[]
}

type Value = string | string[] | string[][] | AppFacet[] | ConditionTag[] | undefined

/** The customers that are looked for. Every field is there; an empty one says nothing. */
export interface CustomerCondition {
  [field: string]: Value
}

/** One condition in words. */
export interface ConditionTag {
  key: string
  name: string
  label: string
  /** Shown in place of `label`. */
  basic?: string
  noShowName: boolean
  tempKey?: string
  valList?: string[]
}

const facet = (key: string, label: string): AppFacet => ({
  key,
  label,
  radio: '',
  children: [
    { label: `有${label}`, value: '1' },
    { label: `无${label}`, value: '0' },
  ],
})

const appFacets = [facet('has_tuiguang_ios', 'iOS'), facet('has_tuiguang_android', '安卓')]

function emptyValue({ control }: Condition) {
  return control === 'many' || control === 'tree' ? [] : ''
}

export const emptyCondition = (): CustomerCondition => ({
  ...Object.fromEntries(conditions.map((condition) => [condition.key, emptyValue(condition)])),
  has_tuiguang_data: appFacets,
  // Only descriptions from earlier versions have it.
  report: undefined,
})

const facetsOf = (record: CustomerCondition, field: string) => (record[field] ?? []) as AppFacet[]
const hasAnswer = (facets: AppFacet[]) => facets.some(({ radio }) => radio)

const isSet = (condition: Condition, record: CustomerCondition) =>
  condition.control === 'facets'
    ? hasAnswer(facetsOf(record, condition.facetsKey))
    : Boolean(record[condition.key]?.length)

/** An order alone describes nobody. */
export const canSearch = (record: CustomerCondition) =>
  conditions.some((condition) => condition.key !== 'sort_field' && isSet(condition, record)) ||
  hasAnswer(facetsOf(record, 'report'))

/** Counts the branches of the first level of which something is chosen. */
export function branchTitle(paths: unknown) {
  const { size } = new Set((paths as string[][]).map(([root]) => root))
  return size ? `已选择${size}项` : '全部'
}

function rangeText({ control, unit = '' }: RangeCondition, range: string) {
  const [low, high] = boundsOf(range)
  if (control === 'dates') return `${low}至${high}`
  if (!low) return `${high}${unit}以内`
  return high ? `${low}-${high}${unit}` : `${low}${unit}以上`
}

/** What a tag says of the chosen value. `branches` names those of a tree. */
function valueText(condition: Condition, record: CustomerCondition, branches: string) {
  const value = record[condition.key]
  switch (condition.control) {
    case 'words':
      return value as string
    case 'tree':
      return branches
    case 'facets':
      return facetsOf(record, condition.facetsKey)
        .filter(({ radio }) => radio)
        .map(({ label, radio }) => (radio === '1' ? '有' : '无') + label)
        .join('，')
  }
  const texts = [value as string | string[]]
    .flat()
    .map((one) => condition.options.find((option) => option.value === one)?.text)
  if (condition.control === 'range' || condition.control === 'dates')
    return texts[0] ?? rangeText(condition, value as string)
  const text = texts.filter(Boolean).join('，')
  return 'isEither' in condition ? text + condition.name : text
}

export function tagOf(
  condition: Condition,
  record: CustomerCondition,
  branches = '',
): ConditionTag | undefined {
  if (!isSet(condition, record)) return undefined
  const { key, name, tempKey, noShowName = false, hasBasic } = condition
  const text = valueText(condition, record, branches)
  const isPreset = 'presetLabel' in condition && condition.options.some(({ value }) => value === record[key])
  return {
    key,
    name,
    label:
      condition.control === 'tree' ? branchTitle(record[key]) : (isPreset && condition.presetLabel) || text,
    ...(hasBasic && { basic: text }),
    noShowName,
    tempKey,
    ...('excludes' in condition && { valList: record[key] as string[] }),
  }
}

export const tagValue = ({ basic, label }: ConditionTag) => basic || label

/** What the result page is opened with. */
export interface CustomerSubmitRecord extends CustomerCondition {
  toResuiltnicid?: string[]
  toResuiltRegion?: string[]
  /** The saved description that says the same. */
  tempDataName?: string
}

/** The description as the backend reads it: only what was chosen, lists joined. */
export function searchFields(record: CustomerSubmitRecord) {
  const values = conditions.flatMap((condition): [string, Value][] => {
    if (condition.control === 'tree') return [[condition.key, record[condition.codesKey]]]
    const value: [string, Value] = [condition.key, record[condition.key]]
    if (condition.control !== 'facets') return [value]
    return [
      value,
      ...facetsOf(record, condition.facetsKey).map(({ key, radio }): [string, Value] => [key, radio]),
    ]
  })
  return Object.fromEntries(
    values.flatMap(([key, value]) => (value?.length ? [[key, [value].flat().join(',')]] : [])),
  )
}

export const pageSize = 10

export const searchRequest = (record: CustomerSubmitRecord, page: number): AdvanceSearchRequest => ({
  aoData: JSON.stringify(
    Object.entries({
      sEcho: 2,
      sColumns: 'id,name,contact,email,frname,status,regCap,entType,regDate,creditNo',
      cSearch_conditionData: JSON.stringify(searchFields(record)),
      iDisplayStart: (page - 1) * pageSize,
      iDisplayLength: pageSize,
    }).map(([name, value]) => ({ name, value })),
  ),
  queryType: 'senior',
  queryLimitType: 2,
})
