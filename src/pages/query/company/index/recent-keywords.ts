import { isLogin, storedToken, storedUser } from '@/common/login'
import { localStore } from '@/platform/local-store'

const prefix = 'hisKeyword_'
const guest = '00'
const limit = 15

const keyOfUser = () => prefix + (isLogin() ? (storedUser().id ?? guest) : guest)

/** The newest keyword comes first. One that is known already keeps its place. */
export const withKeyword = (keywords: string[], keyword: string) =>
  !keyword.trim() || keywords.includes(keyword) ? keywords : [keyword, ...keywords].slice(0, limit)

export const storeKeywords = (keywords: string[]) => localStore.set(keyOfUser(), keywords)

/** The login's token once named the list: that list moves to the user. */
function moveOldList() {
  const oldKey = prefix + storedToken()
  const old = isLogin() && localStore.get<string[]>(oldKey)
  if (!old) return
  storeKeywords([...new Set([...(localStore.get<string[]>(keyOfUser()) || []), ...old])].slice(0, limit))
  localStore.remove(oldKey)
}

/** The keywords of the user, or of guests; nothing when none were ever stored. */
export function readKeywords(): string[] | undefined {
  moveOldList()
  return localStore.get<string[]>(keyOfUser()) || undefined
}
