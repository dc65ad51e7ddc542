import { computed, nextTick, ref, useTemplateRef, watch } from 'vue'
import { isComplete } from '@/common/form-check'
import { plusStatistic } from '@/common/statistics'
import { oneAtATime, uuid as newUuid } from '@/common/timing'
import type ComProtocol from '@/components/com-protocol/com-protocol.vue'
import { run } from '@/hooks/auth'
import { getDevice } from '@/hooks/device'
import { isMobileNumber, useCountdown, useSmsCodeTimer, wrongNumberText } from '@/hooks/smscode'
import { appendQueryStr, backOrHome } from '@/hooks/util'
import { appRuntime } from '@/platform/app-runtime'
import { localStore } from '@/platform/local-store'
import { onPageHide, onPageLoad, onPageShow, onPageUnload } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { signInProviders } from '@/platform/sign-in-providers'
import { appleLogin, getAppleLogin } from './apple'
import { login, openCodePage, queryAuditStatus } from './logging-in'
import { loginButtonEvent, loginTypes, sourceStatEvent, type LoginType } from './login-types'
import { closedByUser, fastLogin, getLoginInfo, isUniverify, otherWay } from './one-tap'
import { finishWeixinLogin, wxLogin } from './weixin'

/** The choice of a way, the password, the number for an SMS code, or the phone number for a new Apple id. */
type Screen = 'loginIndex' | 'password' | 'smscode' | 'apple'

const refused = 99998
const backFromWeixinDelay = 200

export function useLoginPage() {
  const screen = ref<Screen>('loginIndex')
  const mobile = ref('')
  const password = ref('')
  const smsCode = ref('')
  /** The screen has come in: its first field takes the focus. */
  const isFocus = ref(false)
  async function takeFocus() {
    isFocus.value = false
    await nextTick()
    isFocus.value = true
  }
  const uuid = newUuid()

  const hasProviders = signInProviders.areThere
  const isIos = getDevice() === 'ios'
  const isAudited = ref(false)
  const offersWeixin = computed(() => hasProviders && (!isIos || isAudited.value))
  const offered = computed(() => {
    const ways: LoginType[] = ['password', hasProviders ? 'fast' : 'smscode']
    if (hasProviders && isIos) ways.push('apple')
    if (offersWeixin.value) ways.push('wxcode')
    return loginTypes.filter(({ value }) => ways.includes(value))
  })

  onPageLoad((query) => {
    sourceStatEvent(query.text('sourceFunction'), query.text('sourcePage'))
    const inviteCode = query.text('inviteCode')
    if (inviteCode) localStore.set('inviteCode', inviteCode)
  })
  onPageShow(() => {
    setTimeout(() => void finishWeixinLogin(uuid), backFromWeixinDelay)
    if (isIos) void queryAuditStatus().then((isFine) => (isAudited.value = isFine))
  })
  // What the mini program brings back is read on one show only.
  onPageHide(() => appRuntime.setLaunchArguments(''))
  onPageUnload(run)

  const agree = ref(false)
  const protocol = useTemplateRef<InstanceType<typeof ComProtocol>>('protocol')
  let pendingAction: (() => unknown) | undefined
  watch(agree, (isAgreed) => isAgreed && loginButtonEvent(screen.value, '勾选同意协议'))

  /** Runs an action with the user's consent to the agreements, which is asked for when it is missing. */
  function checkProtocol(action: () => unknown) {
    if (agree.value) {
      action()
      return
    }
    pendingAction = action
    protocol.value?.showModal()
  }
  function onConsent() {
    pendingAction?.()
    pendingAction = undefined
    loginButtonEvent(screen.value, '同意协议弹窗-确认')
  }
  const onRefusal = () => void (pendingAction = undefined)

  // A second login would end the first.
  const logIn = oneAtATime(() => login('password', { mobile: mobile.value, password: password.value }))

  function submit() {
    const isFine = isComplete([
      [isMobileNumber(mobile.value), wrongNumberText],
      [password.value, '请输入密码'],
    ])
    if (isFine) checkProtocol(logIn)
  }

  const codeTimer = useSmsCodeTimer('login')

  function requestCode() {
    const open = () => openCodePage('/pages/user/login/smscode', mobile.value, codeTimer)
    if (isComplete([[isMobileNumber(mobile.value), wrongNumberText]])) checkProtocol(open)
  }

  async function fastSubmit() {
    const failure = await fastLogin()
    if (!failure || [closedByUser, refused].includes(failure.errCode)) return
    if (failure.errCode === otherWay) await takeFocus()
    else promptUi.toast('一键登录失败，请尝试其他方式登录')
  }

  const appleId = ref('')
  /** The phone can tell its number, so that one tap binds it. */
  const isUniver = ref(true)

  function selectBindOther() {
    screen.value = 'apple'
    void signInProviders.closeOneTapPage()
  }

  async function bindByOneTap() {
    isUniver.value = await isUniverify()
    if (!isUniver.value) {
      selectBindOther()
      return
    }
    const failure = await getLoginInfo(appleId.value)
    if (!failure || failure.errCode === closedByUser) return
    if (failure.errCode !== otherWay) promptUi.toast('获取本机手机号失败，请选择其他绑定方式')
    selectBindOther()
  }

  function bindBySmsCode() {
    const isFine = isComplete([
      [isMobileNumber(mobile.value), wrongNumberText],
      [smsCode.value, '请输入验证码'],
    ])
    if (isFine) void getAppleLogin({ mobile: mobile.value, smsCode: smsCode.value, appleId: appleId.value })
  }

  const countdown = useCountdown()

  function getSmsCode() {
    if (isComplete([[isMobileNumber(mobile.value), wrongNumberText]])) void countdown.send(mobile.value)
  }

  const ways: Partial<Record<LoginType, () => void>> = {
    wxcode: () => checkProtocol(() => wxLogin(uuid)),
    fast: fastSubmit,
    apple: () =>
      checkProtocol(() =>
        appleLogin((id) => {
          appleId.value = id
          void bindByOneTap()
        }),
      ),
    password: () => (screen.value = 'password'),
    smscode: () => (screen.value = 'smscode'),
  }

  function leave() {
    if (screen.value === 'password' || screen.value === 'smscode') {
      screen.value = 'loginIndex'
      return
    }
    loginButtonEvent(screen.value, '关闭页面')
    backOrHome()
  }

  function toForget() {
    plusStatistic('login', { button_name: '密码登录页-忘记密码' })
    pageStack.push(appendQueryStr('/pages/user/login/forget', { phoneNumber: mobile.value }))
  }

  return {
    screen,
    mobile,
    password,
    smsCode,
    isFocus,
    hasProviders,
    isIos,
    offersWeixin,
    offered,
    agree,
    onConsent,
    onRefusal,
    submit,
    codeTimer,
    requestCode,
    isUniver,
    bindByOneTap,
    bindBySmsCode,
    countdown,
    getSmsCode,
    chooseWay: (way: LoginType) => ways[way]?.(),
    leave,
    toForget,
  }
}
