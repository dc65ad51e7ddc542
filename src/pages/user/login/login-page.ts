import { computed, nextTick, ref } from 'vue'
import { getDevice } from '@/common/device'
import { plusStatistic } from '@/common/statistics'
import { uuid as newUuid } from '@/common/timing'
import { run } from '@/hooks/auth'
import { appendQueryStr, backOrHome } from '@/hooks/util'
import { appRuntime } from '@/platform/app-runtime'
import { localStore } from '@/platform/local-store'
import { onPageHide, onPageLoad, onPageShow, onPageUnload, useBackButton } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { signInProviders } from '@/platform/sign-in-providers'
import { appleLogin } from './apple'
import { useConsent } from './consent'
import { queryAuditStatus } from './logging-in'
import { loginButtonEvent, loginTypes, sourceStatEvent, type LoginType } from './login-types'
import { bindByOneTap, closedByUser, fastLogin, isUniverify, otherWay } from './one-tap'
import { finishWeixinLogin, wxLogin } from './weixin'

/** The choice of a way, the password, the number for an SMS code, or the phone number for a new Apple id. */
type Screen = 'loginIndex' | 'password' | 'smscode' | 'apple'

const refused = 99998
const backFromWeixinDelay = 200

export function useLoginPage() {
  const screen = ref<Screen>('loginIndex')
  /** One field for all screens. */
  const mobile = ref('')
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
  const offered = computed(() => {
    const ways: LoginType[] = ['password', hasProviders ? 'fast' : 'smscode']
    if (hasProviders && isIos) ways.push('apple')
    if (hasProviders && (!isIos || isAudited.value)) ways.push('wxcode')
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

  const consent = useConsent((button) => loginButtonEvent(screen.value, button))

  async function fastSubmit() {
    if (!(await isUniverify())) return
    const failure = await fastLogin()
    if (!failure || [closedByUser, refused].includes(failure.errCode)) return
    if (failure.errCode === otherWay) await takeFocus()
    else promptUi.toast('一键登录失败，请尝试其他方式登录')
  }

  const appleId = ref('')

  /** The phone's own number is bound at once, if the user wants that. */
  async function bindPhone(id: string) {
    appleId.value = id
    if (!(await bindByOneTap(id))) screen.value = 'apple'
  }

  const ways: Record<LoginType, () => unknown> = {
    wxcode: () => consent.checkProtocol(() => wxLogin(uuid)),
    fast: fastSubmit,
    apple: () => consent.checkProtocol(() => appleLogin((id) => void bindPhone(id))),
    password: () => (screen.value = 'password'),
    smscode: () => (screen.value = 'smscode'),
  }

  /** These screens lead back to the choice of a way. */
  const isInner = () => screen.value === 'password' || screen.value === 'smscode'
  const backToStart = () => (screen.value = 'loginIndex')
  useBackButton(isInner, backToStart)

  function close() {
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
    isFocus,
    offered,
    ...consent,
    appleId,
    chooseWay: (way: LoginType) => ways[way](),
    isInner,
    backToStart,
    close,
    toForget,
  }
}
