import { forgetLogin } from '@/common/login'
import { onPageShow } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import type { PageUrl } from '@/platform/page-stack'

/**
 * Forgets the login and hands the user back to a tab of the app. What was under way may bring a token back in the
 * meantime, so the login is forgotten again at the end.
 */
export function clearLoginToken({ delay, tab }: { delay: number; tab: PageUrl }) {
  const clear = () => forgetLogin(['user', 'token'])
  onPageShow(() => {
    clear()
    setTimeout(() => {
      clear()
      pageStack.switchTab(tab)
    }, delay)
  })
}
