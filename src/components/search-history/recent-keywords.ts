import { isLogin, storedToken, storedUser } from '@/common/login'
import { localStore } from '@/platform/local-store'

export interface KeywordRules {
  storageKey: string
  /** Every user has a list, whose key goes on with the user's id; guests share one. */
  isPerUser?: boolean
  limit?: number
}

const guest = '00'

/** What was searched for on this phone, the newest first. */
export function keywordList({ storageKey, isPerUser = false, limit = Infinity }: KeywordRules) {
  const stored = (owner: string) => localStore.get<string[]>(storageKey + owner) || []
  const keyOwner = () => (!isPerUser ? '' : isLogin() ? String(storedUser().id ?? guest) : guest)

  function write(keywords: string[]) {
    const key = storageKey + keyOwner()
    if (keywords.length) localStore.set(key, keywords)
    else localStore.remove(key)
  }

  /** What was searched for before the login becomes the user's, and so does a list that a login's token names. */
  function adopt(user: string) {
    const others = [guest, storedToken()].filter((owner) => owner !== user)
    const [asGuest = [], ofToken = []] = others.map(stored)
    if (!asGuest.length && !ofToken.length) return
    write([...new Set([...asGuest, ...stored(user), ...ofToken])].slice(0, limit))
    for (const owner of others) localStore.remove(storageKey + owner)
  }

  return {
    write,
    read() {
      const owner = keyOwner()
      if (isPerUser && isLogin() && owner !== guest) adopt(owner)
      return stored(owner)
    },
    /** The list with one more. A keyword that is known already keeps its place. */
    withKeyword: (keywords: string[], keyword: string) =>
      !keyword.trim() || keywords.includes(keyword) ? keywords : [keyword, ...keywords].slice(0, limit),
  }
}
