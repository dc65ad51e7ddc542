import { inject, onBeforeMount, onBeforeUnmount, ref, watch, type InjectionKey } from 'vue'
import { addLayer } from './open-layers'
import { PageQuery } from './page-address'
import { pageStack, type OpenPage, type PageEvent } from './page-stack'

export const pageKey: InjectionKey<OpenPage> = Symbol('page')

/** The page in which the calling component stands. */
export function usePage(): OpenPage {
  const page = inject(pageKey, undefined) ?? pageStack.top()
  if (!page) throw new Error('No page is open')
  return page
}

function onPageEvent(event: PageEvent, listener: (...values: never[]) => unknown) {
  const page = usePage()
  const listeners = page.listeners.get(event) ?? new Set()
  page.listeners.set(event, listeners.add(listener))
  onBeforeUnmount(() => listeners.delete(listener))
}

/** Runs once, before the page is drawn, with the query of its address. */
export function onPageLoad(load: (query: PageQuery) => void) {
  const page = usePage()
  onBeforeMount(() => load(new PageQuery(page.options)))
}

/** A text of the page that a reload leaves as it was. */
export function useKeptText(key: string) {
  const page = usePage()
  const text = ref('')
  onPageLoad((query) => (text.value = query.text(key)))
  watch(text, (now) => pageStack.keep(page, key, now))
  return text
}

/** Runs each time the page comes on top, the first time right after it was drawn. */
export const onPageShow = (listener: () => void) => onPageEvent('show', listener)
export const onPageHide = (listener: () => void) => onPageEvent('hide', listener)
export const onPageUnload = (listener: () => void) => onPageEvent('unload', listener)
export const onReachBottom = (listener: () => void) => onPageEvent('bottom', listener)
export const onTitleButton = (listener: () => void) => onPageEvent('titleButton', listener)
export const onPageScroll = (listener: (scrollTop: number) => void) => onPageEvent('scroll', listener)

/** The phone's back button; true keeps the page open. */
export const onBackPress = (listener: () => boolean | void) => onPageEvent('back', listener)

/** While something lies open over its page, the phone's back button is meant for that. */
export function useBackButton(isOpen: () => boolean, onBack: () => void) {
  const page = inject(pageKey, undefined)
  watch(isOpen, (isNowOpen, _, onCleanup) => isNowOpen && onCleanup(addLayer(onBack, page)), {
    immediate: true,
  })
}

/** The user pulled the page down; the refresh ends when the given action has settled. */
export function onPullDownRefresh(refresh: () => unknown) {
  const page = usePage()
  onPageEvent('refresh', async () => {
    page.isRefreshing = true
    try {
      await refresh()
    } finally {
      page.isRefreshing = false
    }
  })
}
