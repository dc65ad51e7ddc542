import { getDevice } from '@/common/device'
import { statEvent } from '@/common/statistics'
import { oneAtATime } from '@/common/timing'
import { boundFault, boundsOf, isReversed } from '@/components/mitu-range-input/range'
import { showQueryFailure } from '@/hooks/entity'
import { $lx } from '@/hooks/lanxi'
import { appendQueryStr, whileHere } from '@/hooks/util'
import { promptUi } from '@/platform/prompt-ui'
import { conditions } from '../conditions'
import { canSearch, type CustomerSubmitRecord } from '../description'
import type { ConditionForm } from './condition-form'

/** A span of which only one day was chosen says nothing yet. */
const unfinishedOf = ({ record, own }: ConditionForm) =>
  conditions.find(({ key }) => own[key] && !record[key])

/** Whether there is something to search for, or to tell the user about it. */
export const canSubmit = (form: ConditionForm) => canSearch(form.record) || Boolean(unfinishedOf(form))

/** What is wrong with the description, if anything. */
function faultOf(form: ConditionForm) {
  const unfinished = unfinishedOf(form)
  if (unfinished) return `请完善${unfinished.name}`
  const wrong = conditions.find(({ control, key, name }) => {
    if (control !== 'range') return false
    const range = form.record[key] as string
    return isReversed(range) || boundsOf(range).some((bound) => boundFault(name, bound))
  })
  return wrong && `自定义${wrong.name}输入错误`
}

/** The field that the user types in was not left yet. */
function finishWords({ record, tags, retag }: ConditionForm) {
  for (const condition of conditions)
    if (condition.control === 'words') {
      const tag = tags.find(({ key }) => key === condition.key)
      if ((tag?.label ?? '') !== record[condition.key]) retag(condition)
    }
}

function statDescription({ tags }: ConditionForm) {
  const names = tags.map(({ name }) => name)
  for (const name of names) statEvent('searchcustomer', { select_datatype: name })
  statEvent('searchcustomer', { select_datatype_group: names.join('+') })
}

async function submitRecord(form: ConditionForm, tempDataName?: string) {
  const params: CustomerSubmitRecord = { ...form.record, tempDataName }
  for (const condition of conditions)
    if (condition.control === 'tree') params[condition.codesKey] = await form.choiceOf(condition)
  return params
}

/** Opens the companies that the form describes. `tempDataName` is the saved description that says the same. */
export const openResults = oneAtATime(async (form: ConditionForm, tempDataName?: string) => {
  if (!canSubmit(form)) return
  const fault = faultOf(form)
  if (fault) {
    promptUi.toast(fault)
    return
  }
  finishWords(form)
  const isHere = whileHere()
  try {
    const params = await submitRecord(form, tempDataName)
    if (!isHere()) return
    statDescription(form)
    const page = getDevice() === 'ios' ? 'searchResultiOS' : 'searchResult'
    const query = { params, condtionName: form.tags }
    $lx.navigateTo({ url: appendQueryStr(`/pages/multiCndSearch/searchResult/${page}`, query) })
  } catch (error) {
    showQueryFailure(error)
  }
})
