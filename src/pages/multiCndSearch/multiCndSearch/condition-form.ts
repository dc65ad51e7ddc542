import { reactive, shallowReactive, shallowRef } from 'vue'
import { buttonStatEvent } from '@/common/statistics'
import { toggled } from '@/components/chip-list/toggled'
import type { ChoiceTree } from '@/components/mitu-cascader/choice-tree'
import { boundsOf, toRange } from '@/components/mitu-range-input/range'
import { promptUi } from '@/platform/prompt-ui'
import {
  conditions,
  type ChoiceCondition,
  type Condition,
  type FacetsCondition,
  type RangeCondition,
  type TreeCondition,
} from '../conditions'
import {
  emptyCondition,
  tagOf,
  type AppFacet,
  type ConditionTag,
  type CustomerCondition,
} from '../description'
import type { SavedContent } from '../saved-content'
import { treeOf } from '../trees'

const trees = conditions.filter((condition) => condition.control === 'tree')
const ranges = conditions.filter(
  (condition): condition is RangeCondition => condition.control === 'range' || condition.control === 'dates',
)

/** For comparing: descriptions of earlier versions have dates such as 2021-5-1. */
const dayNumber = (date: string) => date.split('-').reduce((number, part) => number * 100 + Number(part), 0)

/** The description that the user puts together, with a tag for each condition in the order of the changes. */
export function useConditionForm() {
  const record: CustomerCondition = shallowReactive(emptyCondition())
  /** Ranges that the user has entered, or begun to. */
  const own = reactive<Record<string, string>>({})
  const tags = shallowRef<ConditionTag[]>([])
  /** What is chosen in each tree. Old descriptions hold the leaves alone; then it is found once it is needed. */
  const choices: Record<string, string[] | undefined> = {}

  function retag(condition: Condition, branches?: string) {
    const tag = tagOf(condition, record, branches)
    tags.value = [...tags.value.filter(({ key }) => key !== condition.key), ...(tag ? [tag] : [])]
  }

  function set(condition: Condition, value: CustomerCondition[string]) {
    record[condition.key] = value
    retag(condition)
  }

  /** Words get their tag once their field is left; without any it goes at once. */
  function enterWords(condition: Condition, words: string) {
    record[condition.key] = words
    if (!words) retag(condition)
  }

  const isChosen = ({ key }: Condition, value: string) => !own[key] && [record[key]].flat().includes(value)

  /** A tap on a chosen option takes it back. */
  function pick(condition: ChoiceCondition | RangeCondition, index: number) {
    const { value } = condition.options[index]!
    if (condition.control === 'many') {
      if (condition.excludes && record[condition.excludes]?.length)
        promptUi.toast('企业类型和机构类型只允许同时选择一个')
      else set(condition, toggled(record[condition.key] as string[], value))
      return
    }
    const next = isChosen(condition, value) ? '' : value
    own[condition.key] = ''
    set(condition, next)
  }

  function enterRange(condition: RangeCondition, range: string) {
    own[condition.key] = range
    const isWhole = condition.control === 'range' || boundsOf(range).every(Boolean)
    set(condition, isWhole ? range : '')
  }

  function enterDate(condition: RangeCondition, side: number, date: string) {
    const bounds = boundsOf(own[condition.key] ?? '')
    bounds[side] = date
    if (bounds.every(Boolean) && dayNumber(bounds[0]) > dayNumber(bounds[1])) {
      promptUi.toast('开始日期不能大于结束日期')
      bounds[side] = ''
    }
    enterRange(condition, toRange(...bounds))
  }

  function pickFacet(condition: FacetsCondition, facet: AppFacet, answer: string) {
    const radio = facet.radio === answer ? '' : answer
    const facets = record[condition.facetsKey] as AppFacet[]
    record[condition.facetsKey] = facets.map((one) => (one === facet ? { ...one, radio } : one))
    retag(condition)
  }

  function chooseBranches(condition: TreeCondition, tree: ChoiceTree, choice: string[]) {
    choices[condition.key] = choice
    record[condition.key] = tree.collectPaths(choice)
    retag(condition, tree.namesOf(choice))
  }

  /** What is chosen in a tree, for which the tree may have to come first. */
  async function choiceOf({ key }: TreeCondition) {
    const paths = record[key] as string[][]
    if (choices[key] || !paths.length) return choices[key] ?? []
    const tree = await treeOf(key)
    const choice = tree.joined(paths.map((path) => path.at(-1)!))
    if (record[key] === paths) choices[key] = choice
    return choice
  }

  function reset() {
    Object.assign(record, emptyCondition())
    for (const key of Object.keys(own)) own[key] = ''
    for (const { key } of trees) choices[key] = undefined
    tags.value = []
  }

  /** The user wants to begin anew. */
  function clear() {
    buttonStatEvent('searchcustomer', '条件筛选页-清除选项')
    reset()
  }

  function fill(condition: CustomerCondition, content: SavedContent) {
    reset()
    Object.assign(record, condition)
    for (const { key, options } of ranges) {
      const range = record[key] as string
      if (range && !options.some(({ value }) => value === range)) own[key] = range
    }
    for (const { key, codesKey } of trees)
      choices[key] = content[codesKey]?.length ? content[codesKey] : undefined
    tags.value = content.tagList ?? []
  }

  return reactive({
    record,
    own,
    tags,
    retag,
    enterWords,
    isChosen,
    pick,
    enterRange,
    enterDate,
    pickFacet,
    chooseBranches,
    choiceOf,
    reset,
    clear,
    fill,
  })
}

export type ConditionForm = ReturnType<typeof useConditionForm>
