import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { $api, noNetwork, RequestError } from '@/common/request'
import { localStore } from '@/platform/local-store'
import { prompts } from '@/platform/prompt-ui'
import { sendSmsCodeCheck, SmsCodeTimer } from './smscode'

const key = 'login_SMSCODE_TIMER'
const record = () => localStore.get<{ value: number }>(key)

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
})
afterEach(() => vi.useRealTimers())

describe('countdown', () => {
  test.each([
    ['nothing was stored', undefined, -1],
    ['time has passed', { value: 41, passed: 20_300 }, 20],
    ['all of it has passed', { value: 41, passed: 41_000 }, -1],
    ['the clock was set back', { value: 41, passed: -7_200_000 }, 41],
    ['the record is longer than a countdown', { value: 4000, passed: 0 }, 60],
  ])('goes on where it is when %s', (_, stored, left) => {
    if (stored) localStore.set(key, { value: stored.value, timestamp: Date.now() - stored.passed })
    const timer = new SmsCodeTimer('login')
    expect(timer.inspect()).toBe(left)
    expect(timer).toMatchObject(left > 0 ? { disabled: true, count: left } : { disabled: false, count: 60 })
  })

  test('shows every second down to 0 and then lets the user ask again', () => {
    const timer = new SmsCodeTimer('login')
    timer.start(60)
    timer.start(60)
    vi.advanceTimersByTime(60_000)
    expect(timer).toMatchObject({ disabled: true, count: 0 })
    vi.advanceTimersByTime(1000)
    expect(timer).toMatchObject({ disabled: false, count: 60 })
    expect(record()).toMatchObject({ value: -1 })
  })

  test('counts the time that a phone slept, and none twice after the clock was set back', () => {
    const timer = new SmsCodeTimer('login')
    timer.start(60)
    vi.setSystemTime(Date.now() + 50_000)
    vi.advanceTimersByTime(1000)
    expect(timer.count).toBe(9)
    vi.setSystemTime(Date.now() - 3_600_000)
    vi.advanceTimersByTime(10_000)
    expect(timer.disabled).toBe(false)
  })

  test('is not locked for ever on a page that was hidden', () => {
    const timer = new SmsCodeTimer('login')
    timer.start(30)
    timer.clear()
    vi.advanceTimersByTime(40_000)
    expect(timer.inspect()).toBe(-1)
    expect(timer.disabled).toBe(false)
  })
})

test.each([
  ['13800138000', 'AB12', '', '请重新输入图形验证码'],
  ['12800138000', 'AB12', 'id', '请输入正确手机号'],
  ['1380013800', 'AB12', 'id', '请输入正确手机号'],
  ['13800138000', 'AB1', 'id', '请输入4位图形验证码'],
])('no code goes to %s with the captcha "%s" of "%s"', async (mobile, captcha, uuid, text) => {
  const send = vi.spyOn($api, 'sendSmsCode')
  expect(await sendSmsCodeCheck(mobile, captcha, uuid)).toBe(false)
  expect(prompts.toast?.title).toBe(text)
  expect(send).not.toHaveBeenCalled()
})

test('what a broken server says is not for the user', async () => {
  vi.spyOn($api, 'sendSmsCode').mockRejectedValue(new RequestError('000', `${noNetwork}（{"status":500}）`))
  expect(await sendSmsCodeCheck('13800138000', 'AB12', 'id')).toBe(false)
  expect(prompts.toast?.title).toBe(noNetwork)
})
