import { reactive, ref } from 'vue'
import type { PasswordForm } from '@/api/account'
import { isTold, tellFailure } from '@/common/failure'
import { isComplete, type FormCheck } from '@/common/form-check'
import { underIndicator } from '@/common/loading'
import { storedUser } from '@/common/login'
import { $api } from '@/common/request'
import { oneAtATime } from '@/common/timing'
import { isMobileNumber, SMS_CODE_LENGTH, useCountdown } from '@/hooks/smscode'
import { whileHere } from '@/hooks/util'
import { onPageShow } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { PASSWORD_RULE } from '../login/new-password'

/** What has to be right before a code is sent. */
export const codeChecks = ({ mobile, password }: PasswordForm): FormCheck[] => [
  [isMobileNumber(mobile), '请输入有效的手机号'],
  [PASSWORD_RULE.test(password), '密码格式错误，请重新输入'],
]

export const changeChecks = (form: PasswordForm): FormCheck[] => [
  ...codeChecks(form),
  [/^\d+$/.test(form.smsCode) && form.smsCode.length === SMS_CODE_LENGTH, `验证码为${SMS_CODE_LENGTH}位数字`],
]

/** How long the user reads why a code was refused before the field is emptied. */
const readTime = 1500

export function usePasswordChange() {
  const form = reactive<PasswordForm>({ mobile: '', password: '', smsCode: '' })
  const noLogin = ref(true)
  function readUser() {
    const { mobile = '' } = storedUser()
    // What a guest typed stays.
    if (noLogin.value && !mobile) return
    noLogin.value = !mobile
    form.mobile = mobile
  }
  readUser()
  onPageShow(readUser)

  const countdown = useCountdown()
  function getSmsCode() {
    if (isComplete(codeChecks(form))) void countdown.send(form.mobile)
  }

  const formSubmit = oneAtATime(async () => {
    if (!isComplete(changeChecks(form))) return
    const isHere = whileHere()
    try {
      const reply = await underIndicator(() => $api.updatePassword({ ...form }), '提交中')
      if (reply && isHere()) pageStack.switchTab('/pages/me/me')
    } catch (error) {
      tellFailure(error)
      if (isTold(error)) setTimeout(() => (form.smsCode = ''), readTime)
    }
  })

  return { form, noLogin, countdown, getSmsCode, formSubmit }
}
