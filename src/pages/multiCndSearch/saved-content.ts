import type { SavedFilterCondition } from '@/api/customers'
import { rangeSign } from '@/components/mitu-range-input/range'
import { conditions, type Condition } from './conditions'
import {
  emptyCondition,
  type AppFacet,
  type ConditionTag,
  type CustomerCondition,
  type CustomerSubmitRecord,
} from './description'

/** What is kept under a name: the description, and the same in words. */
export interface SavedContent extends CustomerSubmitRecord {
  tagList?: ConditionTag[]
}

export interface SavedConditionTemplate extends Omit<SavedFilterCondition, 'content'> {
  /** Missing when it can't be read. */
  content?: SavedContent
  /** What the form holds when it is filled with the content. */
  condition?: CustomerCondition
}

/** Earlier versions had another name for how to reach a company. */
const oldKeys: Record<string, string> = { contract: 'contact' }

function readContent(text: string): SavedContent | undefined {
  try {
    const content = JSON.parse(text) as SavedContent | null
    if (!content || typeof content !== 'object' || Array.isArray(content)) return undefined
    const tagList = Array.isArray(content.tagList) ? content.tagList : []
    return {
      ...content,
      contact: content.contract || content.contact,
      tagList: tagList.map((tag) => ({ ...tag, key: oldKeys[tag.key] ?? tag.key })),
    }
  } catch {
    return undefined
  }
}

export function readTemplate({ content: text, ...template }: SavedFilterCondition): SavedConditionTemplate {
  const content = readContent(text)
  return { ...template, content, condition: content && restoredCondition(content) }
}

const unsetTexts: unknown[] = ['', 'empty', rangeSign]

/** The value that a saved description has for a condition, in the form that the form needs. */
function savedValue(condition: Condition, content: SavedContent) {
  const value = content[condition.key]
  const isList = condition.control === 'many' || condition.control === 'tree'
  if (isList) return Array.isArray(value) ? value : []
  return typeof value === 'string' && !unsetTexts.includes(value) ? value : ''
}

function restoredCondition(content: SavedContent): CustomerCondition {
  const empty = emptyCondition()
  const facets = empty.has_tuiguang_data as AppFacet[]
  const saved = (content.has_tuiguang_data ?? []) as AppFacet[]
  return {
    ...empty,
    ...Object.fromEntries(conditions.map((condition) => [condition.key, savedValue(condition, content)])),
    has_tuiguang_data: facets.map((facet) => ({
      ...facet,
      radio: saved.find(({ key }) => key === facet.key)?.radio ?? '',
    })),
    report: content.report,
  }
}

const comparedFields = [...conditions.map(({ key }) => key), 'has_tuiguang_data']

function isSameValue(one: CustomerCondition[string], other: CustomerCondition[string]) {
  if (!Array.isArray(one) || !Array.isArray(other)) return one === other
  const inOrder = (list: unknown[]) =>
    list
      .map((item) => JSON.stringify(item))
      .sort()
      .join()
  return one.length === other.length && inOrder(one) === inOrder(other)
}

/** Whether two descriptions say the same. Their lists may be in another order. */
export const isSame = (one: CustomerCondition, other: CustomerCondition) =>
  comparedFields.every((field) => isSameValue(one[field], other[field]))
