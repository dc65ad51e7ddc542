import { sleepTimer } from '@/common/timing'
import { decodeOnce, typedValue } from '@/platform/page-address'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import { elementRect } from '@/platform/phone'
import { prompts } from '@/platform/prompt-ui'

export { debounce, sleepTimer, throttle, uuid } from '@/common/timing'

/** The id that marks a company or person without a page. */
export const noEntityId = 'e0'

/** A holder that is no company of its own, though it has an id. */
const noLinkCompanyId = 'S8l8TMwr5GhUtxKAiE'

const idsWithoutPage = new Set(['', '-', noEntityId, noLinkCompanyId])

/** Whether an id leads to a company, a person or a case. */
export const hasPage = (id: unknown) => id !== undefined && id !== null && !idsWithoutPage.has(String(id))

/** Signs that would cut or change an address if they stood in a value as they are. */
const unsafe = /[=/&?#%+\s]/

const isRecord = (value: unknown) => typeof value === 'object'

/** Joins query values to an address. Every value is encoded once here and decoded once by the page. */
function joinQuery(url: string, values: [string, string][]) {
  let joined = url
  for (const [key, value] of values) joined += `${/[=&?]/.test(joined) ? '&' : '?'}${key}=${value}`
  return joined
}

const encodeText = (text: string) => (unsafe.test(text) ? encodeURIComponent(text) : text)

type WithQuery<Path extends string> = Path | `${Path}?${string}`

/** A page address with a query. Keeps 0, false and empty texts; leaves out `noEntityId`. */
export function appendQueryStr<Path extends string>(path: Path, query: object = {}) {
  const values = Object.entries(query).filter(([, value]) => value !== noEntityId)
  return joinQuery(
    path,
    values.map(([key, value]) => [
      key,
      isRecord(value) ? encodeURIComponent(JSON.stringify(value)) : encodeText(String(value)),
    ]),
  ) as WithQuery<Path>
}

/** Like `appendQueryStr`, but leaves out everything that is empty, 0 or false. */
export const formatQueryURL = <Path extends string>(url: Path, params: object = {}) =>
  appendQueryStr(url, Object.fromEntries(Object.entries(params).filter(([, value]) => value)))

/** The values of a received query, decoded once and with their types. */
export const formatQueryStr = (query: Record<string, string> = {}): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(query).map(([key, value]) => [
      key,
      typeof value === 'string' ? typedValue(/%[\da-f]/i.test(value) ? decodeOnce(value) : value) : value,
    ]),
  )

export const getCurrentPage = () => pageStack.top()

/**
 * The answer says later whether the user is still here. Whoever went back meanwhile wants to stay there. On a tab the way
 * back asks whether to leave the app, so a question that has opened since counts as leaving.
 */
export function whileHere() {
  const page = getCurrentPage()
  const questions = () => prompts.modals.filter(({ isAnswered }) => !isAnswered).length
  const asked = questions()
  return () => page === getCurrentPage() && questions() <= asked
}

/** Where the elements of a component that a selector finds stand on the screen, once they are drawn. */
export async function queryDomInfo(component: Element, selector: string, delay = 150) {
  await sleepTimer(delay)
  return [...component.querySelectorAll(selector)].map(elementRect)
}

/** Leaves the page; where no other lies below, for a tab. */
export function backOrHome(tab: PageUrl = '/pages/index/index') {
  if (pageStack.depth() > 1) pageStack.back()
  else pageStack.switchTab(tab)
}

/** Groups the digits of every amount in a text: 12345元 becomes 12,345元. A year is none. */
export function formatAmount(value: unknown, decimals = 2) {
  if (typeof value !== 'number' && !value) return '-'
  return String(value).replace(/\d[\d.,]*(?![\d.,年])/g, (run) => {
    const amount = Number(run)
    if (run.includes(',') || run === '0' || Number.isNaN(amount)) return run
    return amount.toLocaleString(
      'zh-CN',
      Number.isInteger(amount)
        ? { maximumFractionDigits: 0 }
        : { minimumFractionDigits: 2, maximumFractionDigits: Math.max(2, decimals) },
    )
  })
}
