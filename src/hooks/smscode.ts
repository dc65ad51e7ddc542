import { onBeforeUnmount, onMounted, reactive } from 'vue'
import { pageEvent } from '@/common/bus'
import { failureText } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { $api } from '@/common/request'
import { appVersion } from '@/platform/device-probe'
import { localStore } from '@/platform/local-store'
import { onPageHide, onPageShow } from '@/platform/page-lifecycle'
import { promptUi } from '@/platform/prompt-ui'

const MOBILE_NUMBER_PATTERN = /^1[3-9]\d{9}$/
export const isMobileNumber = (text: string) => MOBILE_NUMBER_PATTERN.test(text)
export const wrongNumberText = '请输入正确手机号'

const firstVersionWithSixDigits = 46708
export const SMS_CODE_LENGTH = appVersion.code < firstVersionWithSixDigits ? 4 : 6

/** A page asks its picture dialog to send a code; one of the two actions answers. */
export interface SmsCodeRequest {
  mobile: string
  success: () => void
  fail: (reason: Error) => void
}

const smscodeEvent = pageEvent<[SmsCodeRequest]>('smscode_change')
export const bindSmscodeEvent = smscodeEvent.on
const emitSmscodeEvent = smscodeEvent.emit

/** Answers whether a code was sent. */
export const sendSmsCodeModal = (mobile: string) =>
  new Promise<boolean>((resolve) => {
    emitSmscodeEvent({ mobile, success: () => resolve(true), fail: () => resolve(false) })
  })

const captchaLength = 4

/** Sends a code to whoever read the picture, and tells the user how that went. */
export async function sendSmsCodeCheck(mobile: string, captcha: string, uuid: string) {
  const problem =
    (!uuid && '请重新输入图形验证码') ||
    (!isMobileNumber(mobile) && wrongNumberText) ||
    (captcha.length !== captchaLength && `请输入${captchaLength}位图形验证码`)
  if (problem) {
    promptUi.toast(problem)
    return false
  }
  try {
    const reply = await underIndicator(() => $api.sendSmsCode({ mobile, uuid, captcha }), '发送中')
    if (reply) promptUi.toast({ title: '发送成功', icon: 'success' })
    return Boolean(reply)
  } catch (error) {
    const reason = failureText(error).trim()
    if (reason) promptUi.toast(reason)
    return false
  }
}

const second = 1000

/** Counts the seconds until a code may be asked for again. */
export class Countdown {
  /** Seconds left while it counts, else its full length. */
  count: number
  /** True while it counts. */
  disabled = false
  /** True once a code was sent. */
  wasSent = false
  private timer?: ReturnType<typeof setInterval>

  constructor(readonly intervalCount: number) {
    this.count = intervalCount
    return reactive(this) as this
  }

  start(seconds: number) {
    if (!seconds || this.timer) return
    const end = Date.now() + seconds * second
    this.disabled = true
    this.show(seconds)
    this.timer = setInterval(() => {
      // A phone that slept has missed ticks; a clock that was set back adds none.
      const left = Math.min(this.count - 1, Math.ceil((end - Date.now()) / second))
      this.show(Math.max(left, -1))
      if (left < 0) this.finish()
    }, second)
  }

  /** Asks for a code; a full countdown follows when it was sent. */
  async send(mobile = '') {
    const isSent = await sendSmsCodeModal(mobile)
    if (isSent) {
      this.wasSent = true
      this.start(this.intervalCount)
    }
    return isSent
  }

  /** Stops the ticking. */
  clear() {
    clearInterval(this.timer)
    this.timer = undefined
  }

  protected show(seconds: number) {
    this.count = seconds
  }

  protected finish() {
    this.clear()
    this.count = this.intervalCount
    this.disabled = false
  }
}

interface CountdownRecord {
  timestamp: number
  value: number
}

/** The countdown of one scene. It goes on where it is when the page is opened again or the app restarts. */
export class SmsCodeTimer extends Countdown {
  readonly uniKey: string

  constructor(scene = 'COMMON', seconds = 60) {
    super(seconds)
    this.uniKey = `${scene}_SMSCODE_TIMER`
  }

  /** Resumes the stored countdown; answers the seconds left, or -1. */
  inspect() {
    const { timestamp, value } = localStore.get<CountdownRecord>(this.uniKey) || { timestamp: 0, value: 0 }
    // With a clock that was set back the record lies in the future: nothing has passed yet.
    const elapsed = Math.max(0, Math.ceil((Date.now() - timestamp) / second))
    const left = elapsed < value ? Math.min(value - elapsed, this.intervalCount) : -1
    if (left > 0) this.start(left)
    else this.finish()
    return left
  }

  protected override show(seconds: number) {
    super.show(seconds)
    const record: CountdownRecord = { timestamp: Date.now(), value: seconds }
    localStore.set(this.uniKey, record)
  }
}

/** The countdown of one component, which ends with it. */
export function useCountdown(seconds = 59) {
  const countdown = new Countdown(seconds)
  onBeforeUnmount(() => countdown.clear())
  return countdown
}

/** The countdown that the pages of a scene share. */
export function useSmsCodeTimer(scene: 'login' | 'forget') {
  const timer = new SmsCodeTimer(scene)
  // A part of a page may come after the page's first show.
  onMounted(() => void timer.inspect())
  onPageShow(() => void timer.inspect())
  onPageHide(() => timer.clear())
  onBeforeUnmount(() => timer.clear())
  return timer
}
