import { randomInt } from 'node:crypto'
import { sendSms } from './outbox'
import { ShortLived } from './short-lived'
import { Tries } from './tries'

const codeMinutes = 5
const pictures = new ShortLived<string>(codeMinutes)
const codes = new ShortLived<string>(codeMinutes)
const tries = new Tries('验证码')

/** Signs that nobody takes for one another. */
const signs = 'ACDEFHJKMNPRTWXY34679'

/** A picture whose signs have to be typed before a code is sent. */
export function drawCaptcha(uuid: string) {
  const text = Array.from({ length: 4 }, () => signs[randomInt(signs.length)]).join('')
  pictures.set(uuid, text)
  console.info(`[图形验证码] ${text}`)
  const letters = [...text].map((sign, index) => {
    const x = 20 + 26 * index
    return `<text x="${x}" y="31" transform="rotate(${randomInt(-18, 19)} ${x} 24)">${sign}</text>`
  })
  const lines = Array.from(
    { length: 4 },
    () => `M0 ${randomInt(44)}C40 ${randomInt(44)} 80 ${randomInt(44)} 120 ${randomInt(44)}`,
  )
  return `<svg xmlns="http://www.w3.org/2000/svg" width="120" height="44" font-family="sans-serif" font-size="24" font-weight="600" text-anchor="middle" fill="#1c58e5"><rect width="120" height="44" fill="#f2f4f7"/><path d="${lines.join('')}" fill="none" stroke="#8a94a8"/>${letters.join('')}</svg>`
}

/** Sends a code after the picture was read; answers why not. */
export function sendCode(mobile: string, uuid: string, captcha: string) {
  if (!/^1[3-9]\d{9}$/.test(mobile)) return '请输入正确手机号'
  const picture = pictures.take(uuid)
  if (!picture || picture !== captcha?.toUpperCase()) return '图形验证码不正确，请重新输入'
  const lock = tries.lockOf(mobile)
  if (lock) return lock
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  sendSms(mobile, `验证码 ${codes.set(mobile, code)}，${codeMinutes}分钟内有效`)
  return undefined
}

/** Uses a code up; answers why it doesn't count. Too many wrong ones lock the number for a while. */
export function useCode(mobile: string, code: string) {
  const lock = tries.lockOf(mobile)
  if (lock) return lock
  const sent = codes.get(mobile)
  if (!sent) return '验证码已失效，请重新获取'
  const problem = tries.count(mobile, sent === code, '验证码不正确')
  if (!problem) codes.take(mobile)
  return problem
}
