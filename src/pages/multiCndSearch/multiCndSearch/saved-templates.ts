import { reactive, ref, shallowRef, watch } from 'vue'
import { tellFailure } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { isLogin } from '@/common/login'
import { $api } from '@/common/request'
import { promptUi } from '@/platform/prompt-ui'
import { isSame, readTemplate, type SavedConditionTemplate } from '../saved-content'
import type { ConditionForm } from './condition-form'

type Id = SavedConditionTemplate['id']

/** The user's saved descriptions, and which of them the form holds. */
export function useSavedTemplates(form: ConditionForm) {
  const list = shallowRef<SavedConditionTemplate[]>([])
  /** Unless it is ready the list may hold less than there is. */
  const status = ref<'loading' | 'ready' | 'failed'>('ready')
  const matchedId = ref<Id>()
  const matched = () => list.value.find(({ id }) => id === matchedId.value)

  watch(
    () => ({ ...form.record }),
    (record) => {
      matchedId.value = list.value.find(({ condition }) => condition && isSame(record, condition))?.id
    },
  )

  async function getSaveTemp() {
    if (!isLogin()) {
      list.value = []
      status.value = 'ready'
      return
    }
    if (!list.value.length) status.value = 'loading'
    try {
      const reply = await $api.getFilterConditionList({})
      status.value = Array.isArray(reply?.data) ? 'ready' : 'failed'
      if (reply && status.value === 'ready') list.value = reply.data.map(readTemplate)
    } catch (error) {
      status.value = 'failed'
      tellFailure(error)
    }
  }

  /** The template that already fills the form empties it. */
  function apply(template: SavedConditionTemplate) {
    if (!template.content || !template.condition) promptUi.toast('此模版内容无法读取')
    else if (template.id === matchedId.value) form.clear()
    else form.fill(template.condition, template.content)
  }

  /** True once the change has been stored; the user is told otherwise. */
  async function change(send: () => Promise<unknown>) {
    try {
      if (!(await underIndicator(send, '提交中'))) return false
      await getSaveTemp()
      return true
    } catch (error) {
      tellFailure(error)
      return false
    }
  }

  async function rename(id: Id, name: string) {
    const isDone = await change(() => $api.updateName({ id, name }))
    if (isDone) promptUi.toast({ title: '修改成功', icon: 'success' })
    return isDone
  }

  const remove = (id: Id) => change(() => $api.deleteFilterCondition({ id }))

  return reactive({ list, status, matchedId, matched, getSaveTemp, apply, rename, remove })
}

export type SavedTemplates = ReturnType<typeof useSavedTemplates>
