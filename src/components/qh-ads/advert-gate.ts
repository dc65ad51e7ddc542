import { pageStack } from '@/platform/page-stack'

let lastPage = ''

/** Lets one advert into a page; another opened page makes room for the next one. */
export function checkSecondaryLoading() {
  const page = pageStack.top()
  const key = `${page?.route}${JSON.stringify(page?.options ?? {})}`
  if (key === lastPage) return false
  lastPage = key
  return true
}
