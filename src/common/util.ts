import { decodeOnce, parseQuery } from '@/platform/page-address'
import { logFailure } from './log'

export { debounce, sleepTimer, throttle, uuid } from './timing'

/** Nothing to show: absent, false, 0, not a number or only white space. */
export const isBlank = (value: unknown) => !value || !String(value).trim()

/** How every screen shows a field that may be empty. */
export const sBlank = <Value>(value: Value, fallback?: unknown): NonNullable<Value> | string =>
  !isBlank(value) ? value! : !isBlank(fallback) ? String(fallback) : '-'

/** One part of a text split at blanks: index 0 is the date of a date with time. */
export const split = (text: string, index: number) =>
  text && typeof text === 'string' ? text.split(' ')[index] : text

/** Drops the zeros at the end of the decimals. */
export function convertAmt(amount: string) {
  if (!amount || amount.indexOf('.') < 1) return amount
  return amount.replace(/0+$/, '').replace(/\.$/, '')
}

/** An amount with its unit and currency. One with decimals counts 万, as the backend writes it. */
export function formatMoney(amount: string, unit = '', currency = '') {
  if (!amount || amount === '-') return '-'
  const shown = convertAmt(amount)
  const given = unit || (amount.includes('.') ? '万' : '')
  const shownUnit = given !== '元' ? given : shown.includes('.') ? '万' : ''
  return shown + shownUnit + (currency === '人民币元' ? '元人民币' : currency)
}

/** A registered capital, which counts 万. Only individual businesses state larger ones in 元. */
export function convertCapHd(amount: number | string, currency = '', typeCode: number | string = '') {
  const shown = convertAmt(String(amount))
  if (!shown || shown === '0' || shown === '-') return '-'
  const isIndividual = isBlank(typeCode) || String(typeCode) === '9999'
  const isInYuan = isIndividual && shown.split('.')[0]!.length >= 4
  const shownCurrency = ['人民币元', '人民币', '!'].includes(currency) ? '元人民币' : currency
  return shown + (isInYuan ? '' : '万') + shownCurrency
}

export const addYuan = (text: string) => (/面议|元/.test(text) ? text : `${text}元`)

export function toFixed(value: number | string, digits: number) {
  return value === '-' || value === '' || value === 0 ? value : Number(value).toFixed(digits)
}

export function idCardMask(number: string) {
  if (number.length === 18) return `${number.slice(0, 10)}****${number.slice(-4)}`
  if (number.length === 15) return `${number.slice(0, 8)}****${number.slice(-3)}`
  return number
}

export interface IdCardInfo {
  areaCode: string
  /** Filled in by who asks the backend for the area code. */
  area: string
  province: string
  /** Empty where a masked number hides it. */
  sex: '男' | '女' | ''
  year: string
  mask: string
}

export function getIdCardNoInfo(number: string): IdCardInfo | Record<string, never> {
  if (number.length !== 18 && number.length !== 15) {
    logFailure('身份证号长度不对', number.length)
    return {}
  }
  const isLong = number.length === 18
  const sexDigit = Number(number[isLong ? 16 : 14])
  return {
    areaCode: number.slice(0, 6),
    area: '',
    province: '',
    sex: Number.isNaN(sexDigit) ? '' : sexDigit % 2 ? '男' : '女',
    year: isLong ? number.slice(6, 10) : `19${number.slice(6, 8)}`,
    mask: idCardMask(number),
  }
}

const idCardWeights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]

/** Length, birth date and check digit of a mainland identity card. */
export function validIdCard(number: string) {
  const [, year, month, day] = number.match(/^\d{6}(\d{4})(\d{2})(\d{2})\d{3}[\dX]$/i) ?? []
  if (!year) return /^\d{15}$/.test(number)
  const born = new Date(Number(year), Number(month) - 1, Number(day))
  if (born.getMonth() !== Number(month) - 1 || born.getDate() !== Number(day)) return false
  const sum = idCardWeights.reduce((total, weight, index) => total + weight * Number(number[index]), 0)
  return '10X98765432'[sum % 11] === number[17]!.toUpperCase()
}

/** Names in Latin letters or without any are shown without a link. */
export const invalidName = (name: string) => isBlank(name) || /^[A-Za-z\s\-.()]+$/.test(name)

export const validEmail = (text = '') =>
  /^[A-Za-z0-9\u4e00-\u9fa5\-._]+@[A-Za-z0-9_\-.]+\.[A-Za-z]{2,4}$/.test(text)

export function strOmit(text: string, length: number, suffix = '') {
  return isBlank(text) || text.length <= length ? text : text.slice(0, length) + suffix
}

const displayWidth = (character: string) => (/[（）]/.test(character) ? 4 : character > '\u00ff' ? 2 : 1)

/** Like `strOmit`, but the length is how wide the characters are drawn: 1 for a Latin letter. */
export function strOmit2(text: string, width: number, suffix = '') {
  if (isBlank(text)) return text
  let shown = ''
  let used = 0
  for (const character of text) {
    used += displayWidth(character)
    if (used > width) return shown + suffix
    shown += character
  }
  return text
}

/** The name of an annual report. Some come with a second 年 after the year. */
export const cleanEntYearReport = (report?: { name?: string }) => report?.name?.replace('年年', '年') ?? ''

export const decodeURICp = decodeOnce

/** The query of an address, undecoded; with a key only its value. */
export function getUrlQueryStr(address: string): Record<string, string>
export function getUrlQueryStr(address: string, key: string): string | undefined
export function getUrlQueryStr(address: string, key?: string): Record<string, string> | string | undefined {
  const query = parseQuery(address.split('?').slice(1).join('?'))
  return key === undefined ? query : query[key]
}

const digitNames = '零一二三四五六七八九'
const placeNames = ['', '十', '百', '千']

/** A whole number below 10,000 in Chinese numerals, for headings such as 金额一. */
export function NoToChinese(number: number) {
  const digits = [...String(Math.trunc(number))]
  const text = digits
    .map(
      (digit, index) =>
        digitNames[Number(digit)]! + (digit === '0' ? '' : placeNames[digits.length - 1 - index]),
    )
    .join('')
    .replace(/零+/g, '零')
  const plain = text.length > 1 ? text.replace(/零$/, '') : text
  return plain.replace(/^一十/, '十')
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

export const dateUtils = {
  formatDay: (date: Date | number | string) => {
    const day = new Date(date)
    return [day.getFullYear(), twoDigits(day.getMonth() + 1), twoDigits(day.getDate())].join('-')
  },
  /** The date a number of years from today. */
  addYear: (years: number) => {
    const date = new Date()
    date.setFullYear(date.getFullYear() + years)
    return date
  },
}
