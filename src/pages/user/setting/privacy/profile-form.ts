import { computed, ref, watch } from 'vue'
import { tellFailure } from '@/common/failure'
import { isComplete } from '@/common/form-check'
import { underIndicator } from '@/common/loading'
import { logFailure } from '@/common/log'
import { storedUser } from '@/common/login'
import { $api } from '@/common/request'
import { sleepTimer } from '@/common/timing'
import { whileHere } from '@/hooks/util'
import { onPageLoad } from '@/platform/page-lifecycle'
import { promptUi } from '@/platform/prompt-ui'
import { navToPrivacy } from '../options'
import { queryUser } from './information'

const localPart = /[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+"/
const domain = /\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,}/
/** The user's own address may have rarer forms than one to which an export is sent. */
export const PROFILE_EMAIL_RULE = new RegExp(`^(?:${localPart.source})@(?:${domain.source})$`, 'i')

/** What a user can change of the own record. */
const fields = {
  name: {
    key: 'nickName',
    title: '昵称',
    placeholder: '请输入昵称',
    maxlength: 15,
    inputmode: 'text',
    isFine: () => true,
  },
  email: {
    key: 'email',
    title: '邮箱',
    placeholder: '请输入邮箱',
    maxlength: -1,
    inputmode: 'email',
    isFine: (text: string) => PROFILE_EMAIL_RULE.test(text),
  },
} as const

/** How long the user reads that the change was saved before the record opens. */
const readTime = 1000

export function useProfileForm() {
  const kind = ref<keyof typeof fields>('email')
  const field = computed(() => fields[kind.value])
  const text = ref('')
  // After the field was drawn, so that it takes the shorter text over.
  watch(text, (typed) => (text.value = typed.replace(/\s/g, '')), { flush: 'post' })

  /** What the user types meanwhile stays. */
  async function load() {
    const stored = storedUser()[field.value.key] ?? ''
    text.value = stored
    try {
      const user = await queryUser()
      if (text.value === stored) text.value = user[field.value.key] ?? ''
    } catch (error) {
      logFailure('个人信息', error)
    }
  }
  onPageLoad((query) => {
    if (query.text('bindType') === 'name') kind.value = 'name'
    void load()
  })

  async function save() {
    const change = { [field.value.key]: text.value } as { nickName: string } | { email: string }
    try {
      return Boolean(await underIndicator(() => $api.saveUser(change), '加载中'))
    } catch (error) {
      tellFailure(error)
      return false
    }
  }

  const isSaving = ref(false)

  async function submit() {
    if (!text.value || isSaving.value) return
    if (!isComplete([[field.value.isFine(text.value), '请输入正确的邮箱']])) return
    isSaving.value = true
    const isHere = whileHere()
    if (await save()) {
      promptUi.toast({ title: '修改成功', icon: 'success' })
      await sleepTimer(readTime)
      if (isHere()) navToPrivacy('userinfo')
    }
    isSaving.value = false
  }

  return { field, text, isSaving, submit }
}
