/** Fields that never reach the log: whoever reads it could log in or learn who was checked. */
const secret = /token|authorization|password|passwd|smscode|captcha|idcard|id_?no|certno|access_token/i
const secretInText =
  /((?:token|authorization|password|smsCode|captcha|idCard)"?\s*[=:]\s*)(?:"(?:[^"\\]|\\.)*"|[^"&\s,}]+)|\b\d{17}[\dXx]\b|\b\d{15}\b/gi

function clean(value: unknown, depth = 0): unknown {
  if (typeof value === 'string') return value.replace(secretInText, '$1***')
  if (typeof value !== 'object' || value === null) return value
  if (depth > 5) return '…'
  if (value instanceof Error) return clean(value.stack ?? value.message)
  if (Array.isArray(value)) return value.map((item) => clean(item, depth + 1))
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [key, secret.test(key) ? '***' : clean(item, depth + 1)]),
  )
}

export const log = (...values: unknown[]) => console.info(...values.map((value) => clean(value)))

export const logFailure = (...values: unknown[]) => console.warn(...values.map((value) => clean(value)))
