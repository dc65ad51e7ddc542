import { ref, shallowRef } from 'vue'
import { logFailure } from '@/common/log'
import { isLogin } from '@/common/login'
import { $api } from '@/common/request'
import { debounce, latestOnly } from '@/common/timing'

const shortestName = 2
const pause = 500
const size = 20

/** Registered names that begin like what is typed into one of several fields. */
export function useNameSuggestions() {
  /** Index of the field below which the names stand; -1 while none are shown. */
  const field = ref(-1)
  const names = shallowRef<string[]>([])
  const begin = latestOnly()

  const search = debounce(async (index: number, keywords: string) => {
    const isLatest = begin()
    try {
      const reply = await $api.searchLikeCompanyName({ keywords, page: 0, size })
      if (!isLatest() || !reply) return
      names.value = (reply.data.data.ENTERPRISES ?? []).map(({ ENTNAME }) => ENTNAME)
      field.value = index
    } catch (error) {
      // The name can be typed in full.
      logFailure('企业名称', error)
    }
  }, pause)

  function hide() {
    search.cancel()
    begin()
    field.value = -1
  }

  function onType(index: number, text: string) {
    if (!isLogin() || text.trim().length < shortestName) return hide()
    if (field.value !== index) hide()
    search(index, text)
  }

  return { field, names, onType, hide }
}
