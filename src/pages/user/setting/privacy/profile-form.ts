import { computed, ref, watch } from 'vue'
import { tellFailure } from '@/common/failure'
import { isComplete } from '@/common/form-check'
import { hideLoading, showLoading } from '@/common/loading'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { sleepTimer } from '@/common/timing'
import { getUserinfo } from '@/hooks/auth'
import { onPageLoad } from '@/platform/page-lifecycle'
import { promptUi } from '@/platform/prompt-ui'
import { navToPrivacy } from '../options'
import { queryUser } from './information'

const localPart = /[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+"/
const domain = /\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,}/
const addressRule = new RegExp(`^(?:${localPart.source})@(?:${domain.source})$`, 'i')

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
    isFine: (text: string) => addressRule.test(text),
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

  async function load() {
    const stored = getUserinfo()[field.value.key] ?? ''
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

  const isSaving = ref(false)

  async function submit() {
    const { key, isFine } = field.value
    if (!text.value || isSaving.value || !isComplete([[isFine(text.value), '请输入正确的邮箱']])) return
    isSaving.value = true
    showLoading({ title: '加载中' })
    try {
      const reply = await $api.saveUser({ [key]: text.value } as { nickName: string } | { email: string })
      hideLoading(0)
      if (!reply) return
      promptUi.toast({ title: '修改成功', icon: 'success' })
      void load()
      await sleepTimer(readTime)
      navToPrivacy('userinfo')
    } catch (error) {
      hideLoading(0)
      tellFailure(error)
    } finally {
      isSaving.value = false
    }
  }

  return { field, text, isSaving, submit }
}
