import { onScopeDispose, reactive, ref } from 'vue'
import { failureText, needsLogin } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { logFailure } from '@/common/log'
import { $api, knownToUser } from '@/common/request'
import { givenList } from '@/common/texts'
import { debounce, oneAtATime } from '@/common/timing'
import { toLogin } from '@/hooks/auth'
import { useRowPager } from '@/hooks/pager'
import { whileHere } from '@/hooks/util'
import { promptUi } from '@/platform/prompt-ui'

const shortestText = 2
const typingPause = 500
const size = 20

/** Registered names that hold what the user types, page by page. */
export function useNameSearch() {
  /** As it was typed. */
  const input = ref('')
  /** The text whose names are listed; empty while there is no list. */
  const keywords = ref('')
  /** Everything that was typed has been deleted again. */
  const isEmptied = ref(false)

  const pager = useRowPager({
    size,
    fetch: (page) => $api.searchLikeCompanyName({ keywords: keywords.value, page: page - 1, size }),
    read({ data }) {
      const { ENTERPRISES, TOTALCOUNT, ISMORE } = data?.data ?? {}
      const rows = givenList(ENTERPRISES, TOTALCOUNT).map(({ ENTNAME }) => String(ENTNAME ?? ''))
      return { rows, total: TOTALCOUNT, hasMore: String(ISMORE) !== '0' }
    },
    // The name can still be queried as it was typed.
    onFailure: (error) => void (needsLogin(error) && toLogin()),
  })

  function clear() {
    later.cancel()
    pager.reset()
    keywords.value = ''
  }

  const later = debounce((text: string) => {
    clear()
    keywords.value = text
    void pager.loadNext()
  }, typingPause)
  onScopeDispose(later.cancel)

  function type(text: string) {
    input.value = text
    isEmptied.value = !text.trim()
    if (text.trim().length < shortestText) clear()
    else if (text !== keywords.value) later(text)
    else later.cancel()
  }

  const { rows: names, status, loadNext } = pager
  return reactive({ input, isEmptied, keywords, names, status, loadNext, type })
}

export type NameSearch = ReturnType<typeof useNameSearch>

/** Whether a text can be queried without a hit: only a whole name can. The user is told if it can't. */
export const isWholeName = oneAtATime(async (keywords: string, loadingText: string = '请求中...') => {
  const isHere = whileHere()
  try {
    const reply = await underIndicator(() => $api.verifyKeywords({ keywords }), loadingText)
    if (!isHere()) return false
    if (reply && !Number(reply.data))
      promptUi.toast({ title: '请确认查询内容是合法的企业名称', duration: 1000, mask: true })
    return Boolean(reply && Number(reply.data))
  } catch (error) {
    logFailure('企业名称', error)
    if (error !== knownToUser)
      promptUi.toast({
        title: `请求失败：${failureText(error)}`,
        duration: 1000,
        mask: true,
      })
    return false
  }
})
